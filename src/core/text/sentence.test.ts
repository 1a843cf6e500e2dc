import { joinPieces } from './sentence';

test.each([
  ['Invalid ', 'code', '.  Please try again.', 'Invalid code. Please try again.'],
  ['Total', '3', ' results', 'Total 3 results'],
  ['请输入 ', '密码 。', '', '请输入 密码。'],
  ['您输入的是 ', '无效验证码', '。 请再试一次。', '您输入的是 无效验证码。 请再试一次。'],
  ['bölümünden “', 'İndirdiklerim”', 'sekmesinden', 'bölümünden “İndirdiklerim” sekmesinden'],
  [
    'rubrique « Mes Cours ». ',
    'Téléchargements"',
    'où',
    'rubrique « Mes Cours ». Téléchargements" où',
  ],
  ['razdelka', '»Moji prenosi«', '.', 'razdelka »Moji prenosi«.'],
  ['unter „Kurse“', '"Downloads"', '(neu)', 'unter „Kurse“ "Downloads" (neu)'],
  ['Learn it there.\n\n', 'Or by', 'a link', 'Learn it there.\n\nOr by a link'],
  ['', ' one ', undefined, 'one'],
])('%j, %j and %j make one sentence', (first, second, third, sentence) => {
  expect(joinPieces(first, second, third)).toBe(sentence);
});
