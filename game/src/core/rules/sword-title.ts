interface Named {
  SwordName: string;
  Title?: string;
}

/** What people call a sword: its title, once it has one. Empty without a sword. */
export const titleOrName = (sword: Readonly<Named> | null | undefined): string =>
  sword?.Title || sword?.SwordName || '';
