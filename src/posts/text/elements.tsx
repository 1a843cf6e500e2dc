import {
  IMGElementContainer,
  IMGElementContentSuccess,
  useIMGElementProps,
  useIMGElementState,
  useNormalizedUrl,
  type CustomBlockRenderer,
  type CustomMixedRenderer,
  type CustomTagRendererRecord,
  type TNode,
} from '@native-html/render';
import { createContext, useContext } from 'react';
import { handleLinkAndNavigate } from '@/core/links/handleLinkAndNavigate';
import { actuatedNormalize, Colors } from '@/core/ui';
import type { Mention } from './mentionMarkup';
import { mentionOf } from './prepareBody';

export const MentionPress = createContext<(mention: Mention) => void>(() => undefined);

const textOf = (node: TNode): string =>
  'data' in node ? String(node.data) : node.children.map(textOf).join('');

const Link: CustomMixedRenderer = ({ TDefaultRenderer, ...props }) => {
  const { href } = props.tnode.attributes;
  const address = useNormalizedUrl(href ?? '');
  const target = href ? address : textOf(props.tnode).trim();
  return <TDefaultRenderer {...props} onPress={() => handleLinkAndNavigate(target)} />;
};

const mentionStyle = { color: Colors.buttonText, fontSize: actuatedNormalize(14) };

const Span: CustomMixedRenderer = ({ TDefaultRenderer, ...props }) => {
  const press = useContext(MentionPress);
  const mention = mentionOf(props.tnode.attributes.class);
  if (!mention) return <TDefaultRenderer {...props} />;
  return (
    <TDefaultRenderer
      {...props}
      onPress={() => press(mention)}
      style={{ ...props.style, ...mentionStyle }}
    />
  );
};

/** Takes no room until it is there: one that can't be loaded leaves no trace. */
const Img: CustomBlockRenderer = (props) => {
  const image = useIMGElementProps(props);
  const state = useIMGElementState(image);
  if (state.type !== 'success') return null;
  return (
    <IMGElementContainer {...image.containerProps} style={state.containerStyle}>
      <IMGElementContentSuccess {...state} />
    </IMGElementContainer>
  );
};

export const renderers: CustomTagRendererRecord = { a: Link, img: Img, span: Span };
