/** A mention inside a text that is being written. Ids are texts once they were stored. */
export interface MentionItem {
  uuid: string;
  id: string;
  type: number | string;
  /** With its "@". */
  label: string;
  /** Of the label's first character, in UTF-16 units. */
  position: number;
  referenceID: number | string;
}

export interface MentionedText {
  text: string;
  /** By position. */
  items: readonly MentionItem[];
}

export const endOf = ({ position, label }: Pick<MentionItem, 'position' | 'label'>): number =>
  position + label.length;

export const standsIn = (text: string, item: MentionItem): boolean =>
  text.startsWith(item.label, item.position);
