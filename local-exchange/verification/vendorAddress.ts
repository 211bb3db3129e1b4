export const VENDOR_PATH = '/id-check/';

/** Of a check's page. The vendor has a host of its own, unless the app reached the exchange from another machine. */
export const vendorAddress = (appHost: string, code: string): string =>
  `http://${appHost.replace(/^((.+\.)?localhost|127\.0\.0\.1)(?=:|$)/, 'id-check.localhost')}${VENDOR_PATH}${code}`;

/** Where an ID check leads back to: the app takes these two words in an address for its end. */
export const SUCCESS_PATH = '/verification_success';
export const successAddress = (appHost: string): string => `http://${appHost}${SUCCESS_PATH}?transactionStatus=SUCCESS`;
