interface Named {
  name?: string | null;
  surname?: string | null;
}

/** As far as it is known. */
export const fullName = (person: Named | null | undefined): string =>
  [person?.name, person?.surname].filter(Boolean).join(' ');
