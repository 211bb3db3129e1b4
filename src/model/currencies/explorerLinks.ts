/** Addresses of block-explorer pages. */
export type ExplorerLinks = {
  /** A transaction, by its id. */
  getDepositInfo: (transactionId: string) => string;
  getWithdrawalInfo: (transactionId: string) => string;
  getAddressBook: (address: string) => string;
  getBlockInfo: (block: string) => string;
};

function linksUnder(base: string, transactionPath: string, query = ''): ExplorerLinks {
  // Fixes the page's path first and takes the id later. For "bitcoin", id "ab12" ends up as
  // /bitcoin/transaction/ab12?from=zolvant. Only the id is encoded, so it can't add segments or a
  // query of its own.
  const linkTo = (path: string) => (id: string) => `${base}/${path}/${encodeURIComponent(id)}${query}`;
  return {
    getDepositInfo: linkTo(transactionPath),
    getWithdrawalInfo: linkTo(transactionPath),
    getAddressBook: linkTo('address'),
    getBlockInfo: linkTo('block'),
  };
}

/**
 * The query is added to the address and block pages too.
 */
export const multiChainExplorer = (chain: string): ExplorerLinks =>
  linksUnder(`https://blockchair.com/${chain}`, 'transaction', '?from=zolvant');

export const ethereumPowExplorer = linksUnder('https://www.oklink.com/ethw', 'tx');

export const solanaExplorer = linksUnder('https://explorer.solana.com', 'tx');
