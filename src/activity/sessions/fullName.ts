interface Named {
  name?: string | null;
  surname?: string | null;
}

export const fullName = ({ name, surname }: Named): string =>
  [name, surname].filter(Boolean).join(' ');
