import {
  useNormalizedUrl,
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

export const renderers: CustomTagRendererRecord = { a: Link, span: Span };
