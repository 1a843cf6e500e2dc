/*
 * Gives the words for full screen in the language that the app asks its servers for, from a small
 * table of its own.
 */
import { acceptLanguage } from '@/core/language';

/** By the first letters of the language's header. */
const names: Record<string, string> = {
  tr: 'Tam ekran',
  en: 'Full screen',
  az: 'Tam ekran',
  uk: 'На весь екран',
  ru: 'На весь экран',
  sr: 'Цео екран',
  fr: 'Plein écran',
  de: 'Vollbild',
  ar: 'ملء الشاشة',
  mk: 'Цел екран',
  ka: 'სრული ეკრანი',
  hu: 'Teljes képernyő',
  sq: 'Ekran i plotë',
  bs: 'Cijeli ekran',
  ro: 'Ecran complet',
  bg: 'Цял екран',
  hr: 'Cijeli zaslon',
  nl: 'Volledig scherm',
  uz: 'Toʻliq ekran',
  es: 'Pantalla completa',
  it: 'Schermo intero',
  sl: 'Celozaslonski način',
  el: 'Πλήρης οθόνη',
  pl: 'Pełny ekran',
  hy: 'Ամբողջ էկրանով',
  id: 'Layar penuh',
  fa: 'تمام‌صفحه',
  zh: '全屏',
  ms: 'Skrin penuh',
};

/**
 * A header that begins with "de" gives "Vollbild". Only two letters are compared, so regional
 * forms share an entry, and a language without one gets the English words.
 */
export const fullScreenName = (): string => names[acceptLanguage().slice(0, 2)] ?? names.en!;
