import { useEffect, useState } from 'react';
import { useLanguage } from '@/core/language';
import { getSamlLoginText, type SamlText } from '@/net/system';

/** What the company calls its ways in; nothing while that is asked for. */
export function useSamlTexts() {
  const { samlText1, samlText2 } = useLanguage();
  const [templates, setTemplates] = useState<SamlText[] | 'loading' | 'failed'>('loading');
  useEffect(() => {
    let isShown = true;
    getSamlLoginText().then(
      (list) => isShown && setTemplates(list),
      () => isShown && setTemplates('failed'),
    );
    return () => {
      isShown = false;
    };
  }, []);
  if (templates === 'loading') return undefined;
  if (templates === 'failed')
    return { samlText253: samlText1, samlText254: samlText2, samlText255: '' };
  const textOf = (id: number) =>
    templates.find(({ TemplateID }) => TemplateID === id)?.TemplateText;
  return { samlText253: textOf(253), samlText254: textOf(254), samlText255: textOf(255) };
}
