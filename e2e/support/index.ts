export { expect } from './expect';
export { App } from './app';
export * from './employees';
export { test } from './test';
