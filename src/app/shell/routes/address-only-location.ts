import { Location, PathLocationStrategy } from '@angular/common';
import { Injectable } from '@angular/core';
import { showAddress } from '@core/bridge/browser/browser-history';

/** The router shows its address in the browser but leaves the history alone: `PageStack` knows the way back. */
@Injectable()
export class AddressOnlyLocation extends PathLocationStrategy {
  override pushState(state: unknown, title: string, path: string, query: string): void {
    this.replaceState(state, title, path, query);
  }

  override replaceState(_state: unknown, _title: string, path: string, query: string): void {
    showAddress(this.prepareExternalUrl(path + Location.normalizeQueryParams(query)));
  }

  override onPopState(): void {
    // The browser's back button reaches the app as the phone's.
  }
}
