import { RenderHTML, type MixedStyleDeclaration } from '@native-html/render';
import { memo, useCallback, useMemo, type ComponentProps } from 'react';
import { View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { LogPagesEnumaration } from '@/core/enumerations';
import { htmlAreaStyles } from '@/core/text';
import {
  Colors,
  customTextProps,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
  useWindow,
} from '@/core/ui';
import { MentionPress, renderers } from './elements';
import type { Mention } from './mentionMarkup';
import { linesOnly, prepareBody, type BodyForm } from './prepareBody';
import { pressMention } from './pressMention';
import { bodyLineHeight, bodySize, ShowMoreText } from './ShowMoreText';

interface Props {
  text?: string | null;
  /** `plain` texts are decoded first, and their mentions stay as they were typed. */
  form: BodyForm;
  /** Only four lines, until the user wants more. */
  folds?: boolean;
  /** A tap on anything but a link or a mention. */
  onPress?: () => void;
  /** Where a tapped mention is said to be; a group's wall when nothing is given. */
  logPage?: number;
  fontSize?: number;
  /** What a picture in the text may take. */
  width?: number;
}

const bold: MixedStyleDeclaration = { fontFamily: fontFamily.bold, fontWeight: 'normal' };
const headings = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6'];
const styled = (tags: string[], style: MixedStyleDeclaration) =>
  Object.fromEntries(tags.map((tag) => [tag, style]));
const tagsStyles: Record<string, MixedStyleDeclaration> = {
  ...htmlAreaStyles(),
  ...styled(['b', 'strong', 'th', ...headings], bold),
  a: { color: Colors.buttonText, textDecorationColor: Colors.buttonText },
};
/** Where lines are counted, all are of one height. */
const foldedTagsStyles = {
  ...tagsStyles,
  ...styled(headings, { ...bold, fontSize: '1em', marginVertical: 0 }),
};

/** The renderer accepts only fonts that it knows. */
const fonts = Object.fromEntries(
  Object.values(fontFamily).map((face) => [face.split(',', 1)[0], face]),
) as unknown as Record<'sans-serif' | 'serif' | 'monospace', string>;

/** A writer may stress words, not cover the screen with them or hide them in the dark theme. */
const allowedStyles: ComponentProps<typeof RenderHTML>['allowedStyles'] = [
  'fontStyle',
  'fontWeight',
  'textAlign',
  'textDecorationLine',
  'textDecorationStyle',
];
const ignoredDomTags = ['audio', 'iframe', 'source', 'video'];
const textProps = { allowFontScaling: false };

/** Every text of posts, comments and groups that may hold HTML. */
export const RichText = memo(function RichText(props: Props) {
  const { width: room } = useWindow();
  const { text, form, folds = false, onPress, fontSize = bodySize, width = room * 0.9 } = props;
  const { logPage = LogPagesEnumaration.Sosyal_Gruplar } = props;
  const { primaryTextColor: color } = useThemeColors();
  const source = useMemo(
    () => ({ html: prepareBody(text ?? '', form), baseUrl: editionConfig.imageBaseUrl }),
    [text, form],
  );
  const lines = useMemo(() => linesOnly(source.html), [source]);
  const baseStyle = useMemo(
    () => ({
      ...customTextProps.style,
      color,
      fontSize,
      letterSpacing: 0.29,
      ...(folds && { lineHeight: bodyLineHeight }),
    }),
    [color, fontSize, folds],
  );
  const press = useCallback((mention: Mention) => pressMention(mention, logPage), [logPage]);
  if (!text) return null;

  // Most texts of a wall are no more than that, and the renderer takes several times as long.
  const content = lines ? (
    <Text style={baseStyle}>{lines}</Text>
  ) : (
    <MentionPress value={press}>
      <RenderHTML
        source={source}
        contentWidth={width}
        baseStyle={baseStyle}
        tagsStyles={folds ? foldedTagsStyles : tagsStyles}
        allowedStyles={allowedStyles}
        ignoredDomTags={ignoredDomTags}
        fallbackFonts={fonts}
        renderers={renderers}
        defaultTextProps={textProps}
      />
    </MentionPress>
  );
  if (folds) return <ShowMoreText onPressDetail={onPress}>{content}</ShowMoreText>;
  return onPress ? <Touchable onPress={onPress}>{content}</Touchable> : <View>{content}</View>;
});
