export const VENDOR_PATH = '/id-check/';

/** Address of a check's page. The vendor has its own host name, except for apps on other machines. */
export const vendorAddress = (appHost: string, code: string): string =>
  `http://${appHost.replace(/^((.+\.)?localhost|127\.0\.0\.1)(?=:|$)/, 'id-check.localhost')}${VENDOR_PATH}${code}`;

/** Where the page goes after an ID check. The app recognises the end of the check by this path and query. */
export const SUCCESS_PATH = '/verification_success';
export const successAddress = (appHost: string): string => `http://${appHost}${SUCCESS_PATH}?transactionStatus=SUCCESS`;
