/*
 * Renders a comment's text as HTML through RichText; the one choice made here is the logPage
 * value, which depends on whether the comment belongs to an activity.
 */
import { LogPagesEnumaration } from '@/core/enumerations';
import { RichText } from '../text/RichText';

interface Props {
  text?: string | null;
  forActivity?: boolean;
  onPress?: () => void;
}

/** The text of a comment outside the groups. */
export const CommentHtml = ({ text, forActivity, onPress }: Props) => (
  <RichText
    text={text}
    form="html"
    onPress={onPress}
    logPage={
      forActivity
        ? LogPagesEnumaration.Etkinlik_Detay_Sayfasi
        : LogPagesEnumaration.Icerik_Cekmecesi_Sayfasi
    }
  />
);
