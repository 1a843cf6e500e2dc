/*
 * Explains in a notice how to learn the company code, with the code's name set in heavy type
 * inside the translated text.
 */
import { Fragment } from 'react';
import { useLanguage } from '@/core/language';
import { DialogText } from '@/core/modal';
import { actuatedNormalize, fontFamily, Text } from '@/core/ui';
import { Notice } from './Notice';

export default function CompanyCodeInfoModal() {
  const texts = useLanguage();
  // The name goes before each piece but the first: a text with two placeholders splits into three
  // pieces and gets it twice.
  const pieces = texts.howToLearnCodeMessage.split('@{companyCode}');
  return (
    <Notice header={texts.howToLearnCode} button={texts.ok} share={0.45}>
      <DialogText style={{ marginVertical: actuatedNormalize(16) }}>
        {pieces.map((piece, index) => (
          <Fragment key={index}>
            {index > 0 && <Text style={{ fontFamily: fontFamily.heavy }}>{texts.companyCode}</Text>}
            {piece}
          </Fragment>
        ))}
      </DialogText>
    </Notice>
  );
}
