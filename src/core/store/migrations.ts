export type Slice = Record<string, unknown>;

/** The home was once stored with entries that broke it; it comes anew from the server. */
const forgetHome = (name: string, slice: Slice): Slice =>
  name === 'objectLists' ? { ...slice, lists: [], updateTime: 0 } : slice;

/** Codes of options are numbers; in answers they once were what the server had sent, also texts. */
const numberCodes = (name: string, slice: Slice): Slice =>
  name === 'exam'
    ? JSON.parse(JSON.stringify(slice), (field, value) => {
        if (!Array.isArray(value)) return value;
        if (field === 'chosen') return value.map(Number);
        return field === 'pairs' ? value.map((pair) => pair.map(Number)) : value;
      })
    : slice;

/** News were once stored as the server had sent them; they come anew. */
const forgetNews = (name: string, slice: Slice): Slice => {
  const { notifications: _, announcements: __, ...others } = slice;
  return name === 'settings' ? others : slice;
};

/** Each brings a slice from one version to the next, beginning with the first. */
export const migrations: ((name: string, slice: Slice) => Slice)[] = [
  forgetHome,
  numberCodes,
  forgetNews,
];
