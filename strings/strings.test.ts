/**
 * Checks which text a key yields for an edition of the app and a language. Each row of the table
 * names both, along with a lookup and its expected result. The test loads a fresh copy of the
 * texts for that pair, sets its language, runs the lookup on it and compares. The rows cover an
 * edition's own wording, the fallback to English, the FR_ mark and unknown keys.
 */
type Texts = typeof import('./index');

/** The texts of one build, in one language. */
function textsOf(edition: string, language: string): Texts {
  process.env.EXPO_PUBLIC_BUILD = JSON.stringify({ LOCALE_PATH: `${edition}.` });
  // Without this, the require below would hand back the copy that an earlier row loaded, with the
  // language set there.
  jest.resetModules();
  const texts = jest.requireActual<Texts>('./index');
  texts.setLanguage(language);
  return texts;
}

const login = 'loginStrings.lbl_loginscreen_login';
const forgotten = 'loginStrings.lbl_loginscreen_forgot_password';
const addAmount = 'qrcodeStrings.lbl_qrscreen_add_amount';
const noWallet = 'ChildWalletStrings.lbl_no_child_wallet';
const resend =
  'OTP est valide pendant 4 minutes. Si vous ne recevez pas OTP dans 2 minutes, veuillez renvoyer OTP';
const commissions = 'globalStrings.lbl_commissions_info';
// @ts-expect-error The compiler refuses such a key.
const missing = (t: Texts) => t.strings('Reminder.none');

// The first column only completes the test's title. The last row asks for a name that plain
// objects inherit, where a bare property lookup would find a function.
test.each<[string, string, string, (texts: Texts) => string | undefined, string | undefined]>([
  ['a common text', 'Kovalta', 'en', (t) => t.strings(login), 'LOGIN'],
  ["an edition's own text", 'Quorel', 'en', (t) => t.strings(login), 'Login'],
  ['French with a no-break space', 'Sarka', 'fr', (t) => t.strings(forgotten), 'Mot de passe oublié\u00a0?'],
  ['English for lack of French', 'Sarka', 'fr', (t) => t.strings('MyLoanStrings.msg_Days_Left'), 'Days Left'],
  ['a mark for French to come', 'Ulvek', 'fr', (t) => t.strings(addAmount), 'FR_ Add Amount'],
  ['no mark where none belongs', 'Dulo', 'fr', (t) => t.strings(noWallet), 'No wallet created yet'],
  ["an edition's own French", 'Quorel', 'fr', (t) => t.strings('otpStrings.lbl_resend_otp_msg'), resend],
  [
    'a text with a value',
    'Kovalta',
    'en',
    (t) => t.strings(commissions, { commisionamount: '12.50' }),
    'This Month you have accumalated  \n 12.50  in Commissions',
  ],
  ['a mark for no text', 'Kovalta', 'fr', missing, 'No translation for Reminder.none'],
  ["the server's name for a field", 'Kovalta', 'en', (t) => t.serverText('lbl_first_name'), 'First Name'],
  ['nothing for a name of the language', 'Kovalta', 'fr', (t) => t.serverText('constructor'), undefined],
])('finds %s', (_, edition, language, lookUp, text) => {
  expect(lookUp(textsOf(edition, language))).toBe(text);
});
