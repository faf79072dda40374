/*
 * Holds the table of each language other than English against the English one: its keys,
 * placeholders and plural forms, plus the iOS permission texts and some sample counts. What may
 * differ stands in `languages`, so a text added to English alone fails the test until it is
 * translated or listed there. `listTexts` flattens a nested table to dotted keys, which the checks
 * then compare. The counting test also needs the table and locale that `beforeAll` puts into the
 * shared `i18n`.
 */
import { expo } from '../../app.json';
import type { PluralCategory, StringTable } from './catalogue';
import { en } from './en';
import { type LocaleTag, translations } from './locales';
import { i18n } from './translator';

/**
 * The lists are exact in both directions: a key under `missing` that gets translated fails as
 * surely as an unlisted gap, and so does a placeholder under `unnamed` that turns up after all.
 */
interface Peculiarities {
  /** Keys that show their English texts. */
  missing: string[];
  /** Placeholders of the English text that this one does without. */
  unnamed: Record<string, string[]>;
  /** The categories of every text with plural forms. */
  plurals: Record<string, PluralCategory[]>;
  /** What a text with plural forms says for some counts. */
  counted: Record<string, Record<number, string>>;
}

const usualForms: PluralCategory[] = ['one', 'few', 'many', 'other'];
/**
 * Also the vocabulary of `isPlural`: a table with any other name among its keys is read as a group
 * of texts.
 */
const allForms: PluralCategory[] = ['zero', ...usualForms];

const usualPlurals = {
  'approval.token_count': usualForms,
  'battery.packages.subtitle': usualForms,
  'battery.transactions.charges_per_action': usualForms,
  dns_addresses: usualForms,
  dns_alert_expiring_many: usualForms,
  dns_renew_valid_caption: usualForms,
};

const packNames = ['large', 'medium', 'small'].map((size) => `battery.packages.title.${size}`);
const wrongWords = 'import_wallet_wrong_words_err_vd_pro';
const unnamedCurrency = { 'txActions.signRaw.insufficientFunds.rechargeWallet': ['currency'] };

/**
 * Spreading this is shallow. Where a language sets `missing` after it, as `uz` does, the new list
 * replaces this one whole and must repeat `packNames`.
 */
const usual = { missing: packNames, unnamed: unnamedCurrency, plurals: usualPlurals };

/**
 * The `Record` type demands an entry for each tag but English, so a new tag does not compile
 * without one. The Russian counts cover the edges of its rule: 21 goes with 1, but 11 and 111 do
 * not, while 1.5 and -1 take forms of their own choosing too.
 */
const languages: Record<Exclude<LocaleTag, 'en'>, Peculiarities> = {
  ru: {
    missing: [
      'choose_currency.currencies.TON',
      'settings_faq',
      'transfer_deeplink_unknown_token',
      'transfer_deeplink_wrong_params',
      'transfer_pending_by_battery_error',
    ],
    unnamed: { ...unnamedCurrency, 'staking.jetton_note': ['poolName'] },
    plurals: {
      ...usualPlurals,
      'battery.description.other': usualForms,
      dns_alert_expiring_one: usualForms,
      'notcoin.burn_not_available.hours': usualForms,
      'notcoin.burn_not_available.minutes': usualForms,
      'notcoin.burn_not_available.seconds': usualForms,
      'staking.message.pendingDeposit': allForms,
      'staking.message.pendingWithdraw': allForms,
      'staking.message.pendingWithdrawLiquid': allForms,
      'staking.message.readyWithdraw': ['zero', 'one', 'few', 'many'],
      'txActions.signRaw.insufficientFunds.stakingFee': allForms,
    },
    counted: {
      'approval.token_count': {
        0: '0 токенов',
        1: '1 токен',
        2: '2 токена',
        11: '11 токенов',
        12: '12 токенов',
        21: '21 токен',
        22: '22 токена',
        25: '25 токенов',
        111: '111 токенов',
      },
      dns_renew_valid_caption: { 21: 'Истекает через 21 день', [-1]: 'Истекает через -1 дней' },
      'staking.message.pendingWithdraw': {
        1.5: ' TON будет выведено\n',
        2: ' TON будет выведено\n',
        21: ' TON будет выведен\n',
      },
    },
  },
  tr: { ...usual, counted: { dns_addresses: { 0: '0 adresler', 1: '1 adres', 21: '21 adresler' } } },
  'zh-Hans': {
    missing: [...packNames, wrongWords],
    unnamed: {},
    plurals: usualPlurals,
    counted: { 'approval.token_count': { 0: '0 代币', 1: '1 令牌', 21: '21 代币' } },
  },
  uz: {
    ...usual,
    counted: { 'approval.token_count': { 0: '0 tokenlar', 1: '1 token', 21: '21 tokenlar' } },
    missing: [
      ...packNames,
      wrongWords,
      'finish_setup.join_tg_button',
      'wallet.address',
      'wallet.address_watchonly',
    ],
  },
  id: {
    ...usual,
    counted: { 'battery.packages.subtitle': { 0: '0 pengisian', 1: '1 isi daya', 21: '21 pengisian' } },
  },
  // Ukrainian grammar has more forms, but only Russian has a rule of its own.
  uk: { ...usual, counted: { 'approval.token_count': { 1: '1 токен', 2: '2 токенів', 21: '21 токенів' } } },
  es: {
    ...usual,
    counted: { dns_addresses: { 0: '0 direcciones', 1: '1 dirección', 21: '21 direcciones' } },
  },
};

type Text = string | StringTable;

/**
 * In Ukrainian, `battery.description` holds `empty` and `other`; since `empty` is no category, it
 * is a group and its `other` an ordinary text. Without `empty` the same table would count as
 * plural forms. A table with no keys passes as plural.
 */
const isPlural = (entry: Text) =>
  typeof entry === 'object' && Object.keys(entry).every((name) => allForms.some((form) => form === name));

/** Every text of a table by its key; one with plural forms counts as one text. */
function listTexts(table: StringTable, path = ''): [key: string, text: Text][] {
  // The dot is added on the way down, so top-level keys have none in front: `battery` passes on
  // the path "battery.", which makes "battery.title".
  return Object.entries(table).flatMap(([name, entry]): [string, Text][] =>
    typeof entry === 'string' || isPlural(entry)
      ? [[path + name, entry]]
      : listTexts(entry, `${path}${name}.`),
  );
}

/** What the translator or the caller puts into a text, such as "%{count}", "{{uri}}" and "%domain". */
const listPlaceholders = (text: string) =>
  [
    ...new Set(
      [...text.matchAll(/%\{(\w+)\}|\{\{(\w+)\}\}|%(domain|duration|apy)/g)].map((match) =>
        match.slice(1).join(''),
      ),
    ),
  ].sort();

/**
 * The type lets a form be a nested table, so `String` narrows the values to text.
 */
const listForms = (text: Text) => (typeof text === 'string' ? [text] : Object.values(text).map(String));

const english = new Map(listTexts(en));

describe.each(Object.entries(languages))('%s', (tag, { missing, unnamed, plurals, counted }) => {
  let texts: Map<string, Text>;
  // Jest runs this right before the tests of its own language, so `i18n`, which all languages
  // share, still has the right locale when they translate.
  beforeAll(async () => {
    const table = await translations[tag as LocaleTag]();
    texts = new Map(listTexts(table));
    i18n.tables[tag] = table;
    i18n.locale = tag;
  });

  test('has the texts that it should', () => {
    expect([...texts.keys()].filter((key) => !english.has(key))).toEqual([]);
    const lacking = [...english.keys()].filter((key) => !texts.has(key));
    // `sort` works in place, so `missing` is copied first; several languages share the same
    // `packNames`.
    expect(lacking.sort()).toEqual([...missing].sort());
  });

  test('has the placeholders of the English texts', () => {
    // One row for each form, with the key in it, so that a failure shows which text is wrong.
    const found = [...texts].flatMap(([key, text]) =>
      listForms(text).map((form) => [key, listPlaceholders(form)]),
    );
    const expected = [...texts].flatMap(([key, text]) => {
      // The first English form speaks for all of them. Names are sorted and distinct, so word
      // order and repetition don't matter. For `rechargeWallet`, `unnamed` takes `currency` out of
      // what is expected.
      const named = listPlaceholders(listForms(english.get(key) ?? '')[0] ?? '').filter(
        (name) => !unnamed[key]?.includes(name),
      );
      // Rows follow the forms of this language: five Russian forms are each held against the same
      // English names, even the form for one.
      return listForms(text).map(() => [key, named]);
    });
    expect(found).toEqual(expected);
  });

  test('has plural forms where it should', () => {
    // After flattening, an object can only be a set of plural forms, as groups have been taken
    // apart.
    const found = [...texts]
      .filter(([, text]) => typeof text === 'object')
      .map(([key, forms]) => [key, Object.keys(forms).sort()]);
    const expected = Object.entries(plurals).map(([key, forms]) => [key, [...forms].sort()]);
    expect(Object.fromEntries(found)).toEqual(Object.fromEntries(expected));
  });

  test('says what iOS asks permission for', () => {
    // The path comes from `app.json`, so a language without an entry under `expo.locales` fails
    // here.
    const { ios } = require(`../../${expo.locales[tag as keyof typeof expo.locales]}`);
    // The set of keys must match exactly, while each text only has to contain its telling word.
    expect(ios).toEqual({
      NSFaceIDUsageDescription: expect.stringContaining('ID'),
      NSCameraUsageDescription: expect.stringMatching(/QR|二维码/),
      NSMicrophoneUsageDescription: expect.stringContaining('Verdane'),
      NSPhotoLibraryAddUsageDescription: expect.stringContaining('Verdane'),
      NSPhotoLibraryUsageDescription: expect.stringContaining('Verdane'),
      NSBluetoothAlwaysUsageDescription: expect.stringContaining('Ledger'),
    });
  });

  test('counts as its speakers do', () => {
    for (const [key, expected] of Object.entries(counted)) {
      // Object keys are strings, so "-1" and "1.5" become numbers again before the plural rule
      // sees them.
      const counts = Object.keys(expected).map(Number);
      expect(Object.fromEntries(counts.map((count) => [count, i18n.translate(key, { count })]))).toEqual(
        expected,
      );
    }
  });
});
