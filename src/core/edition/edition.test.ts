import { getLogos, hexToString, SOAP_TOKEN_RX } from '.';
import { serviceAddresses } from './service';

const hex = (text: string) => Buffer.from(text, 'latin1').toString('hex');

test.each([
  ['6869', 'hi'],
  [hex('https://é/'), 'https://é/'],
  ['68697', 'hi\x07'],
  ['', ''],
  [undefined, ''],
])('hex text %s reads %s', (text, read) => expect(hexToString(text)).toBe(read));

test.each([
  [
    'both services',
    ['http://a/', 's.asmx', 'http://b/', 'own.asmx'],
    'http://a/s.asmx',
    'http://b/own.asmx',
  ],
  [
    'half a common service',
    ['http://a/', '', 'http://b/', 'own.asmx'],
    'http://b/own.asmx',
    'http://b/own.asmx',
  ],
  ['only the common service', ['http://a/', 's.asmx', '', ''], 'http://a/s.asmx', ''],
  ['no service', ['', '', '', ''], '', ''],
])('addresses of an edition with %s', (_, values, common, own) => {
  const [artBase = '', artService = '', custom = '', customService = ''] = values.map(hex);
  expect(serviceAddresses({ artBase, artService, custom, customService })).toEqual({
    art_url: common,
    custom_soap_url: own,
  });
});

test('every user token of a request is found, up to its own end', () => {
  const body =
    '<userToken><![CDATA[old]]></userToken><a><![CDATA[x]]></a><USERTOKEN><![CDATA[o\nld]]></USERTOKEN>';
  expect(body.replace(SOAP_TOKEN_RX, 'T')).toBe('T<a><![CDATA[x]]></a>T');
});

describe('logos', () => {
  const ofMaker = getLogos('ravokeplus');

  test.each(['an unknown edition', 'constructor', ''])('%j has the logos of the maker', (name) =>
    expect(getLogos(name)).toEqual({
      ...ofMaker,
      splashLight: ofMaker.lightLogo,
      splashDark: ofMaker.darkLogo,
    }),
  );

  test('missing pictures are stood in for', () => {
    const lunderi = getLogos('lunderi');
    expect([lunderi.splashLight, lunderi.splashDark]).toEqual([
      lunderi.lightLogo,
      lunderi.darkLogo,
    ]);
    expect(lunderi.lightLogo).not.toEqual(lunderi.darkLogo);
    const mirvosa = getLogos('mirvosa');
    expect(mirvosa.darkLogo).toEqual(mirvosa.lightLogo);
  });
});
