import type { ReactElement } from 'react';

export function AppRoot(): ReactElement {
  return <main className="app-root" />;
}
