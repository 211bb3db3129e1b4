/*
 * Merges the English JSON files into one flat object of texts by id, and derives the union of
 * valid ids from its keys. Id type and texts thus come from the same source and can't drift apart.
 * A new JSON file takes two edits here, its import and its spread; with the import alone, its ids
 * neither have a text nor pass the type check.
 */
import analytics from './en/analytics.json';
import app from './en/app.json';
import auth from './en/auth.json';
import blockRfq from './en/block-rfq.json';
import blockRfqCreate from './en/block-rfq-create.json';
import blockRfqHistory from './en/block-rfq-history.json';
import blockRfqPickers from './en/block-rfq-pickers.json';
import blockRfqSending from './en/block-rfq-sending.json';
import blockRfqSettings from './en/block-rfq-settings.json';
import blockRfqSummaries from './en/block-rfq-summaries.json';
import blockRfqTab from './en/block-rfq-tab.json';
import blockRfqTrade from './en/block-rfq-trade.json';
import brokerageApproval from './en/brokerage-approval.json';
import brokerageBrokers from './en/brokerage-brokers.json';
import brokerageLists from './en/brokerage-lists.json';
import brokerageSubaccounts from './en/brokerage-subaccounts.json';
import combos from './en/combos.json';
import designSystem from './en/design-system.json';
import home from './en/home.json';
import homeTours from './en/home-tours.json';
import instrument from './en/instrument.json';
import marginModel from './en/margin-model.json';
import markets from './en/markets.json';
import menu from './en/menu.json';
import menuRecords from './en/menu-records.json';
import menuSettings from './en/menu-settings.json';
import menuTransactionLog from './en/menu-transaction-log.json';
import orderEntry from './en/order-entry.json';
import orders from './en/orders.json';
import positionClosing from './en/position-closing.json';
import positionSharing from './en/position-sharing.json';
import positions from './en/positions.json';
import startup from './en/startup.json';
import verification from './en/verification.json';
import verificationAlerts from './en/verification-alerts.json';
import verificationChecks from './en/verification-checks.json';
import verificationClassification from './en/verification-classification.json';
import verificationForms from './en/verification-forms.json';
import verificationLegal from './en/verification-legal.json';
import verificationOptions from './en/verification-options.json';
import verificationRules from './en/verification-rules.json';
import verificationScreen from './en/verification-screen.json';
import verificationTax from './en/verification-tax.json';
import wallet from './en/wallet.json';
import walletAddressBook from './en/wallet-address-book.json';
import walletDeposit from './en/wallet-deposit.json';
import walletHistory from './en/wallet-history.json';
import walletSettings from './en/wallet-settings.json';
import walletTransfer from './en/wallet-transfer.json';
import walletWithdraw from './en/wallet-withdraw.json';

/**
 * The order of the spreads counts, not that of the imports: on a shared id the later spread wins
 * without an error. An id in both verificationChecks and verificationAlerts, for example, takes
 * its text from verificationAlerts, which is spread second though imported first. Keep ids unique
 * across the files, so that the order doesn't matter.
 */
export const messages = {
  ...analytics,
  ...app,
  ...auth,
  ...blockRfq,
  ...blockRfqCreate,
  ...blockRfqHistory,
  ...blockRfqPickers,
  ...blockRfqSending,
  ...blockRfqSettings,
  ...blockRfqSummaries,
  ...blockRfqTab,
  ...blockRfqTrade,
  ...brokerageApproval,
  ...brokerageBrokers,
  ...brokerageLists,
  ...brokerageSubaccounts,
  ...combos,
  ...designSystem,
  ...home,
  ...homeTours,
  ...instrument,
  ...marginModel,
  ...markets,
  ...menu,
  ...menuRecords,
  ...menuSettings,
  ...menuTransactionLog,
  ...orderEntry,
  ...orders,
  ...positionClosing,
  ...positionSharing,
  ...positions,
  ...startup,
  ...verification,
  ...verificationChecks,
  ...verificationAlerts,
  ...verificationClassification,
  ...verificationLegal,
  ...verificationTax,
  ...verificationForms,
  ...verificationOptions,
  ...verificationRules,
  ...verificationScreen,
  ...wallet,
  ...walletAddressBook,
  ...walletDeposit,
  ...walletHistory,
  ...walletSettings,
  ...walletTransfer,
  ...walletWithdraw,
};

/**
 * Follows the JSON keys: after a key is renamed or removed, code that still passes the old id no
 * longer compiles. An id such as 'bottomTab.home' is one flat key with a dot in it, not a path
 * into nested objects.
 */
export type MessageId = keyof typeof messages;
