import * as React from 'react/jsx-runtime';
import { translateProps } from './translate-props.ts';

export type { JSX } from 'react/jsx-runtime';
export { Fragment } from 'react/jsx-runtime';

export const jsx: typeof React.jsx = (type, props, key) =>
  React.jsx(type, translateProps(props as object), key);

export const jsxs: typeof React.jsxs = (type, props, key) =>
  React.jsxs(type, translateProps(props as object), key);
