/** Also while the customer has been sent for: nothing is sold yet. */
export function isOpenWish({ status }: { readonly status: string }): boolean {
  return status === 'Open' || status === 'CalledBack';
}
