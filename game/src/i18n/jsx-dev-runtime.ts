import * as React from 'react/jsx-dev-runtime';
import { translateProps } from './translate-props.ts';

export type { JSX } from 'react/jsx-dev-runtime';
export { Fragment } from 'react/jsx-dev-runtime';

export const jsxDEV: typeof React.jsxDEV = (type, props, key, isStatic, source, self) =>
  React.jsxDEV(type, translateProps(props as object), key, isStatic, source, self);
