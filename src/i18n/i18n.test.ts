import { readdirSync, readFileSync } from 'node:fs';
import { catalogs } from './catalogs';
import { chooseLanguage, SUPPORTED_LANGUAGES } from './languages';
import { messages as english } from './messages/en';
import { type Message, showLanguage, t } from './translate';

test.each([
  ['nothing saved, a language of ours on the device', null, 'es', 'es'],
  ['nothing saved, any Chinese on the device', undefined, 'zh', 'zh_HANS'],
  ['nothing saved, a language that we lack', '', 'ja', 'en'],
  ['saved beats the device', 'ko', 'en', 'ko'],
  ['a saved code that we lack gives English', 'fr', 'es', 'en'],
  ['codes are compared letter for letter', 'zh-Hant', 'es', 'en'],
])('%s', (_, saved, device, expected) => {
  expect(chooseLanguage(saved, device)).toBe(expected);
});

test('a number chooses the plural, by the rules of the language that has the text', () => {
  const contracts = (minSizeContracts: number) => t('commonScreen.common.contracts', { minSizeContracts });
  expect([0, 1, 2, 1.5].map(contracts)).toEqual(['Contracts', 'Contract', 'Contracts', 'Contracts']);
  showLanguage('ru', {});
  expect(contracts(21)).toBe('Contracts');
  showLanguage('ru', { 'commonScreen.common.contracts': { plural: 'minSizeContracts', one: 'a', other: 'b' } });
  expect([1, 3, 11, 21].map(contracts)).toEqual(['a', 'b', 'b', 'a']);
  showLanguage('en', {});
});

const placeholders = (message: Message) =>
  typeof message === 'string' ? [...new Set(message.match(/\{\w+\}/g))].sort() : [message.plural];

const translations = SUPPORTED_LANGUAGES.filter((language) => language !== 'en');

test.each(translations)('%s has each text of English with the same values', async (language) => {
  const { messages } = await catalogs[language]();
  const valuesOf = (texts: object) =>
    Object.fromEntries(Object.entries(texts).map(([id, text]) => [id, placeholders(text)]));
  expect(valuesOf(messages)).toEqual(valuesOf(english));
});

/** What the exchange keeps on record as declared or agreed to. A translation that differs would bind somebody. */
const DECLARATIONS = [
  /^signup\.(termsIAgree|termsOfService|and|privacyPolicy|iAlsoAgree|futureTos|thatWillBecome)$/,
  /^AddWithdrawalAddressScreen\.infoConfirmed$/,
  /^LegalInfo\.(acceptTerms|acceptTransfer|dubaiInfo2)$/,
  /^TaxInformationDeclarationSection\.declaration\d$/,
  /\.indiciaExplanation\.(?!other|selectOption)/,
  /\.(noTinReason|investorExperience)\./,
  /^InvestorClassificationScreen\.(annualIncome|netAssets)Question$/,
  /^LiquidAssetsThresholdSelect\.inputLabel$/,
  /^ICRefreshConsent\.(confirmation|description1)$/,
  /^VerificationReclassifiedAlert\.(consent|info)$/,
  /^PortfolioMarginSelect\.(info|knowledgeBase)$/,
];

test('declarations and consents stand in English in every language', async () => {
  const texts = Object.entries(english).filter(([id]) => DECLARATIONS.some((declaration) => declaration.test(id)));
  expect(texts.length).toBeGreaterThan(DECLARATIONS.length);
  for (const language of translations) {
    const { messages } = await catalogs[language]();
    expect(messages).toMatchObject(Object.fromEntries(texts));
  }
});

test('no id stands in two files', () => {
  const folder = 'src/i18n/messages/en';
  const files = readdirSync(folder).filter((name) => name.endsWith('.json'));
  const ids = files.flatMap((name) => Object.keys(JSON.parse(readFileSync(`${folder}/${name}`, 'utf8'))));
  expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([]);
  expect(ids).toHaveLength(Object.keys(english).length);
});
