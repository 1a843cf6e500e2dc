/** What every list of choices has as its first; it filters nothing. */
export const allValue = -2;

export interface ActivityFilter {
  /** The kind of content that an activity must have. */
  unitType?: number | null;
  compulsory?: boolean | null;
  /** The choice at each level, from the top down; deeper levels have none yet. */
  category: readonly number[];
  /** Written "2026-05-04". */
  startDate?: string | null;
  endDate?: string | null;
}

export interface ActivityListFilterState extends ActivityFilter {
  isFilterActive: boolean;
}

export const emptyFilter: ActivityFilter = {
  unitType: null,
  compulsory: null,
  category: [],
  startDate: null,
  endDate: null,
};

/** The narrowest category that was chosen. */
export const calculateCategoryValue = (category: readonly number[]): number | undefined =>
  category.findLast((choice) => choice !== allValue);

/** What was chosen further down belongs to another category. */
export const withCategory = (
  category: readonly number[],
  level: number,
  choice: number,
): number[] => [...category.slice(0, level), choice];
