import { languages } from '../../src/core/language/languages';
import { ownNames, type LanguageWord } from '../../src/l10n/catalog';
import { anadoluTexts, borviqueTexts, northwindTexts, type TextTemplate } from './texts';

/** Of kind 4 a link; of kind 13 the portal, with a link for each of its parts. */
interface MenuRow {
  menuValue: 4 | 13;
  menuName: string;
  menuStatus: boolean;
  menuSSO: boolean;
  menuSSOLink: string | null;
  menuSSOLinks?: { name: string; link: string }[];
}

const menuRow = { menuStatus: true, menuSSO: true, menuSSOLink: null };

export interface Company {
  CompanyID: number;
  /** What an employee types at the first sign-in; also where the company's servers are. */
  code: string;
  name: string;
  /** Sent with every SOAP operation of a signed-in user. */
  servicePassword: string;
  /** The path of the SOAP service; customers have one of two. */
  soapPath: string;
  /** Switches that the app reads before anyone signs in. */
  beforeLogin: Record<number, number>;
  /** Switches for signed-in users. */
  customizations: Record<number, string>;
  variables: Record<number, string>;
  texts: TextTemplate[];
  /** Rows that the company adds to the app's menu. */
  mobileMenu: MenuRow[];
  cultures: { CultureCode: string; CultureName: string }[];
}

const cultures = {
  tr: { CultureCode: 'tr-TR', CultureName: 'Türkçe' },
  en: { CultureCode: 'en-US', CultureName: 'English' },
  ar: { CultureCode: 'ar-MA', CultureName: 'العربية' },
  de: { CultureCode: 'de-DE', CultureName: 'Deutsch' },
  ru: { CultureCode: 'ru-RU', CultureName: 'Русский' },
};

/** The servers may know every language of the app. */
const allCultures = Object.entries(ownNames).map(([word, CultureName]) => ({
  CultureCode: languages[word as LanguageWord].header,
  CultureName,
}));

const switched = (codes: number[], value: string) =>
  Object.fromEntries(codes.map((code) => [code, value]));

/** An older server with little switched on: no social groups, courses instead of a home page. */
const northwind: Company = {
  CompanyID: 2,
  code: 'northwind',
  name: 'Northwind Harbour Logistics',
  servicePassword: 'anchor-4711',
  soapPath: 'rudidozu50_service/lms_mobileservice.asmx',
  beforeLogin: { 130: 0, 161: 0, 248: 0, 272: 1, 275: 0, 352: 0 },
  customizations: {
    ...switched([42, 262, 295, 320, 345], '1'),
    ...switched([14, 88, 112, 157, 158, 159, 160, 162, 196, 200, 214, 293, 294, 308], '0'),
    ...switched([315, 319, 321, 324, 337, 343, 351], '0'),
  },
  variables: {
    34: '500',
    243: 'northwind-academy',
    267: '0',
    276: 'NORTHWIND',
    317: '0',
    332: '0',
    351: '0',
  },
  texts: northwindTexts,
  mobileMenu: [],
  cultures: [cultures.en, cultures.ar, cultures.tr],
};

export const companies: Company[] = [
  {
    CompanyID: 1,
    code: 'anadolucam',
    name: 'Anadolu Cam Sanayi',
    servicePassword: 'Cam<1935>&Sanayi',
    soapPath: 'rudidozu60_service/lms_mobileservice.asmx',
    beforeLogin: { 130: 1, 161: 0, 248: 0, 272: 0, 275: 1, 352: 1 },
    customizations: {
      ...switched([14, 42, 88, 112, 157, 159, 160, 196, 200, 214, 261, 262, 293, 294, 295], '1'),
      ...switched([298, 308, 315, 319, 320, 321, 337, 338, 343, 347, 351, 365], '1'),
      ...switched([158, 162, 296, 317, 324, 345], '0'),
    },
    variables: {
      34: '1000',
      243: 'cam-akademi',
      267: '1',
      276: 'anadolucam',
      317: '100',
      332: '15',
      351: '1',
    },
    texts: anadoluTexts,
    mobileMenu: [
      {
        ...menuRow,
        menuValue: 4,
        menuName: 'Yemek Listesi',
        menuSSOLink: 'https://portal.anadolucam.example/yemek',
      },
      {
        ...menuRow,
        menuValue: 13,
        menuName: 'Portal',
        menuSSOLinks: [
          { name: 'İzin Talebi', link: 'https://portal.anadolucam.example/izin' },
          { name: 'Servis Saatleri', link: 'https://portal.anadolucam.example/servis' },
        ],
      },
    ],
    cultures: [cultures.tr, cultures.en, cultures.de, cultures.ru, cultures.ar],
  },
  northwind,
  {
    // It wants proof of a person at every sign-in, and has people from everywhere.
    ...northwind,
    CompanyID: 3,
    code: 'northwind-docks',
    name: 'Northwind Docks',
    servicePassword: 'bollard-1204',
    beforeLogin: { 130: 1, 161: 1, 248: 0, 272: 0, 275: 0, 352: 0 },
    cultures: [cultures.en, ...allCultures.filter(({ CultureCode }) => CultureCode !== 'en-US')],
  },
  {
    // Its people sign in on its own page, and get its icon.
    ...northwind,
    CompanyID: 4,
    code: 'borvique',
    name: 'Borvique Retail',
    servicePassword: 'linen-2210',
    beforeLogin: { 130: 1, 161: 0, 248: 1, 272: 0, 275: 0, 352: 1 },
    variables: { ...northwind.variables, 243: 'borvique-academy', 276: 'BORVIQUE' },
    texts: borviqueTexts,
  },
];
