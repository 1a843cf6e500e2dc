import { memo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text, useThemeColors, useWindow } from '@/core/ui';
import { htmlMargin, HtmlView } from '@/core/ui/HtmlView';

export const useColumnWidth = () => useWindow().column * 0.9;

/** Its text begins where the others do. */
const pageStyle = { margin: -htmlMargin };

interface Props {
  text: string;
  isHtml?: boolean;
  width?: number;
  style?: StyleProp<TextStyle>;
}

/** A text of the survey; only one that holds markup is drawn as a page. */
export const SurveyText = memo(function SurveyText({ text, isHtml, width, style }: Props) {
  const { primaryTextColor: color } = useThemeColors();
  const columnWidth = useColumnWidth();
  return isHtml ? (
    <HtmlView
      htmlText={text}
      specialWidth={(width ?? columnWidth) + 2 * htmlMargin}
      style={pageStyle}
    />
  ) : (
    <Text style={[{ color }, style]}>{text}</Text>
  );
});
