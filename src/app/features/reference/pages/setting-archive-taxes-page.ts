/*
 * Shows the tax archive setting inside the common page layout; the page itself holds no state or
 * logic.
 */
import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { SettingArchiveTaxes } from '../components/setting-archive-taxes';

@Component({
  selector: 'app-setting-archive-taxes-page',
  imports: [PageLayout, SettingArchiveTaxes],
  template: `<app-page-layout><app-setting-archive-taxes /></app-page-layout>`,
})
export class SettingArchiveTaxesPage {}
