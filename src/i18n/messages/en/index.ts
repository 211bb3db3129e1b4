/*
 * Builds the English texts from the JSON files of this folder and takes the type of message ids
 * from the result. The imports are written out one by one, so that TypeScript sees the key names;
 * `joinTexts` collects files by itself, but returns a `Catalog`, whose ids must already be known.
 * A file counts only once it is both imported and spread below.
 */
import analytics from './analytics.json';
import app from './app.json';
import auth from './auth.json';
import blockRfq from './block-rfq.json';
import blockRfqCreate from './block-rfq-create.json';
import blockRfqHistory from './block-rfq-history.json';
import blockRfqPickers from './block-rfq-pickers.json';
import blockRfqSending from './block-rfq-sending.json';
import blockRfqSettings from './block-rfq-settings.json';
import blockRfqSummaries from './block-rfq-summaries.json';
import blockRfqTab from './block-rfq-tab.json';
import blockRfqTrade from './block-rfq-trade.json';
import brokerageApproval from './brokerage-approval.json';
import brokerageBrokers from './brokerage-brokers.json';
import brokerageLists from './brokerage-lists.json';
import brokerageSubaccounts from './brokerage-subaccounts.json';
import combos from './combos.json';
import countries from './countries.json';
import designSystem from './design-system.json';
import home from './home.json';
import homeTours from './home-tours.json';
import instrument from './instrument.json';
import iosPrompts from './ios-prompts.json';
import marginModel from './margin-model.json';
import markets from './markets.json';
import menu from './menu.json';
import menuRecords from './menu-records.json';
import menuSettings from './menu-settings.json';
import menuTransactionLog from './menu-transaction-log.json';
import orderEntry from './order-entry.json';
import orders from './orders.json';
import positionClosing from './position-closing.json';
import positionSharing from './position-sharing.json';
import positions from './positions.json';
import startup from './startup.json';
import verification from './verification.json';
import verificationAlerts from './verification-alerts.json';
import verificationChecks from './verification-checks.json';
import verificationClassification from './verification-classification.json';
import verificationForms from './verification-forms.json';
import verificationLegal from './verification-legal.json';
import verificationOptions from './verification-options.json';
import verificationRules from './verification-rules.json';
import verificationScreen from './verification-screen.json';
import verificationTax from './verification-tax.json';
import wallet from './wallet.json';
import walletAddressBook from './wallet-address-book.json';
import walletDeposit from './wallet-deposit.json';
import walletHistory from './wallet-history.json';
import walletSettings from './wallet-settings.json';
import walletTransfer from './wallet-transfer.json';
import walletWithdraw from './wallet-withdraw.json';

/**
 * Spreading copies just the top level, so on a shared id the later file replaces the whole
 * message, and a plural's `one` and `other` are not merged with earlier ones. For example, an id
 * in both verificationLegal and verificationForms gets the value from verificationForms, although
 * its import comes first. Values have to fit `Message`: a string or a plural with its two forms.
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
  ...countries,
  ...designSystem,
  ...home,
  ...homeTours,
  ...instrument,
  ...iosPrompts,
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
 * A union of string literals, not plain `string`, so a mistyped id fails at compile time instead
 * of giving undefined at run time. It needs no upkeep of its own: adding a key to a spread JSON
 * file extends it.
 */
export type MessageId = keyof typeof messages;
