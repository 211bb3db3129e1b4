/*
 * Defines the tours, each as an ordered list of steps with a target, two texts and a place for the
 * picture. `getProcess` finds the function for an id in `getters` and calls it, which builds a new
 * process each time. The texts are translated during that call, so a process that was kept through
 * a change of language still has the old texts. Two of the trade tours are made from the futures
 * tour by leaving out targets.
 */
import { OnboardingComponentIds as Target } from '../../design-system/tour/OnboardingComponentIds';
import { OnboardingProcessId } from '../../design-system/tour/OnboardingProcessId';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import type { OnboardingProcess, OnboardingStep } from './OnboardingStep';

/**
 * Translates right away, so call it only inside a getter: at module level the texts would be fixed
 * when the module loads. Without a position the field is undefined, and the box falls back to
 * "topLeft".
 */
const step = (
  componentId: Target,
  title: MessageId,
  content: MessageId,
  illustrationPosition?: OnboardingStep['illustrationPosition'],
): OnboardingStep => ({ componentId, title: t(title), content: t(content), illustrationPosition });

/**
 * Drops every step with one of the targets, not just the first, and keeps the order of the rest. A
 * target that no step has is ignored.
 */
const without = (steps: readonly OnboardingStep[], ...targets: Target[]) =>
  steps.filter(({ componentId }) => !targets.includes(componentId));

/**
 * Also the base of the options and spot tours: a step that is added here shows up in those two as
 * well, unless they exclude its target.
 */
export const getFuturesTradeViewProcess = (): OnboardingProcess => ({
  id: OnboardingProcessId.FUTURES_TRADE_VIEW_PROCESS,
  steps: [
    step(
      Target.TRADE_VIEW_TABS,
      'TradeViewOnboarding.tradeViewTabs',
      'TradeViewOnboarding.tradeViewTabsContent',
      'bottomLeft',
    ),
    step(Target.ORDER_BOOK, 'TradeViewOnboarding.orderBook', 'TradeViewOnboarding.orderBookContent', 'bottomLeft'),
    step(Target.CALCULATOR, 'TradeViewOnboarding.calculator', 'TradeViewOnboarding.calculatorContent', 'bottomLeft'),
    step(Target.TPSL_BUTTON, 'TradeViewOnboarding.takeProfitStopLoss', 'TradeViewOnboarding.takeProfitStopLossContent'),
    step(Target.TOOLTIP, 'TradeViewOnboarding.tooltip', 'TradeViewOnboarding.tooltipContent'),
  ],
});

/** For options and combos. */
export const getTradeViewProcess = (): OnboardingProcess => ({
  id: OnboardingProcessId.TRADE_VIEW_PROCESS,
  steps: without(getFuturesTradeViewProcess().steps, Target.TPSL_BUTTON, Target.CALCULATOR),
});

/**
 * Four of the five futures steps remain. Unlike `getTradeViewProcess`, it keeps the one for
 * `TPSL_BUTTON`.
 */
export const getSpotTradeViewProcess = (): OnboardingProcess => ({
  id: OnboardingProcessId.SPOT_TRADE_VIEW_PROCESS,
  steps: without(getFuturesTradeViewProcess().steps, Target.CALCULATOR),
});

/**
 * `ACCOUNT_SWITCHER` and `PORTFOLIO_VALUE` are targets of the wallet tour too, so a target alone
 * doesn't tell which tour is running.
 */
export const getHomeProcess = (): OnboardingProcess => ({
  id: OnboardingProcessId.HOME_PROCESS,
  steps: [
    step(Target.HOME_HEADER, 'HomeOnboarding.welcome', 'HomeOnboarding.welcomeContent', 'bottomLeft'),
    step(Target.ACCOUNT_SWITCHER, 'HomeOnboarding.switchLogin', 'HomeOnboarding.switchLoginContent', 'bottomLeft'),
    step(
      Target.MARGIN_MODEL_BADGE,
      'HomeOnboarding.marginModelBadge',
      'HomeOnboarding.marginModelBadgeContent',
      'bottomLeft',
    ),
    step(Target.PORTFOLIO_VALUE, 'HomeOnboarding.portfolioValue', 'HomeOnboarding.portfolioValueContent', 'bottomLeft'),
  ],
});

/**
 * The tests in tour.test.tsx run this tour and expect exactly two steps in this order, with their
 * English titles.
 */
export const getPositionsProcess = (): OnboardingProcess => ({
  id: OnboardingProcessId.POSITIONS_PROCESS,
  steps: [
    step(Target.POSITION_CARD, 'PositionsOnboarding.positionCard', 'PositionsOnboarding.positionCardContent'),
    step(
      Target.CURRENCY_SELECT,
      'PositionsOnboarding.currencySelect',
      'PositionsOnboarding.currencySelectContent',
      'bottomLeft',
    ),
  ],
});

/**
 * Shares the title of the switcher step and both texts of the portfolio step with the home tour.
 * Editing those messages changes both tours.
 */
export const getWalletProcess = (): OnboardingProcess => ({
  id: OnboardingProcessId.WALLET_PROCESS,
  steps: [
    step(Target.ACCOUNT_SWITCHER, 'HomeOnboarding.switchLogin', 'WalletOnboarding.switchLoginContent', 'bottomLeft'),
    step(Target.PORTFOLIO_VALUE, 'HomeOnboarding.portfolioValue', 'HomeOnboarding.portfolioValueContent', 'bottomLeft'),
    step(
      Target.WALLET_SETTINGS,
      'WalletOnboarding.walletSettings',
      'HomeOnboarding.walletSettingsContent',
      'bottomLeft',
    ),
  ],
});

/**
 * With its single step, the box shows just the button that ends the tour.
 */
export const getSwitchLoginProcess = (): OnboardingProcess => ({
  id: OnboardingProcessId.SWITCH_LOGIN_PROCESS,
  steps: [
    step(Target.SWITCH_LOGIN_ITEM, 'SwitchLoginOnboarding.switchLogin', 'SwitchLoginOnboarding.switchLoginContent'),
  ],
});

/**
 * `OPTIONS_TABS` is the target of the first and the fourth step, with different texts. Steps must
 * therefore be told apart by their index and not by `componentId`, and `without` would remove
 * both.
 */
export const getOptionsProcess = (): OnboardingProcess => ({
  id: OnboardingProcessId.OPTIONS_PROCESS,
  steps: [
    step(Target.OPTIONS_TABS, 'OptionsOnboarding.welcome', 'OptionsOnboarding.welcomeContent', 'bottomLeft'),
    step(
      Target.CURRENCY_SELECT,
      'OptionsOnboarding.currencySelect',
      'OptionsOnboarding.currencySelectContent',
      'topLeft',
    ),
    step(Target.EXPIRY_TABS, 'OptionsOnboarding.expiryTabs', 'OptionsOnboarding.expiryTabsContent', 'topLeft'),
    step(Target.OPTIONS_TABS, 'OptionsOnboarding.tabsAndroid', 'OptionsOnboarding.tabsAndroidContent', 'bottomLeft'),
    step(
      Target.OPTIONS_CURRENCY_TOGGLE,
      'OptionsOnboarding.currencyToggle',
      'OptionsOnboarding.currencyToggleContent',
      'bottomLeft',
    ),
    step(Target.OPTIONS_SETTINGS, 'OptionsOnboarding.settings', 'OptionsOnboarding.settingsContent', 'bottomLeft'),
    step(Target.OPTIONS_SORTING, 'OptionsOnboarding.sorting', 'OptionsOnboarding.sortingContent', 'bottomLeft'),
    step(
      Target.OPTIONS_COLUMN_SWITCH,
      'OptionsOnboarding.columnSwitch',
      'OptionsOnboarding.columnSwitchContent',
      'bottomLeft',
    ),
  ],
});

export const getMenuProcess = (): OnboardingProcess => ({
  id: OnboardingProcessId.MENU_PROCESS,
  steps: [
    step(Target.MENU_USER_ID, 'MenuOnboarding.userId', 'MenuOnboarding.userIdContent', 'bottomLeft'),
    step(Target.MENU_WALLET, 'MenuOnboarding.wallet', 'MenuOnboarding.walletContent', 'bottomLeft'),
  ],
});

/**
 * The `Record` type makes an id without a tour a type error. The values are functions and not
 * finished processes, so that nothing is translated before a tour is requested.
 */
const getters: Record<OnboardingProcessId, () => OnboardingProcess> = {
  FUTURES_TRADE_VIEW_PROCESS: getFuturesTradeViewProcess,
  TRADE_VIEW_PROCESS: getTradeViewProcess,
  SPOT_TRADE_VIEW_PROCESS: getSpotTradeViewProcess,
  HOME_PROCESS: getHomeProcess,
  POSITIONS_PROCESS: getPositionsProcess,
  WALLET_PROCESS: getWalletProcess,
  SWITCH_LOGIN_PROCESS: getSwitchLoginProcess,
  OPTIONS_PROCESS: getOptionsProcess,
  MENU_PROCESS: getMenuProcess,
};

/** The steps of a tour in the current language. */
export const getProcess = (id: OnboardingProcessId): OnboardingProcess => getters[id]();
