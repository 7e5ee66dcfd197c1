export { expect } from '@playwright/test';
export { App } from './app';
export * from './employees';
export { test } from './test';
