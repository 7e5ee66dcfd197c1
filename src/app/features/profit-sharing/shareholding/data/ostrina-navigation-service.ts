import { inject, Injectable } from '@angular/core';
import { AuthService } from '@core/auth/auth-service';
import { AppEnvironment } from '@core/config/app-environment';
import { GoToWebsiteService } from '@core/device/go-to-website-service';
import { EventBus } from '@core/events/event-bus';

type FileMessage = { value?: { file?: Blob | string; filename: string; type: string } } | null | undefined;

/** Opens the shareholding service in the in-app browser, signed in through the identity service. */
@Injectable({ providedIn: 'root' })
export class OstrinaNavigationService {
  private readonly auth = inject(AuthService);
  private readonly bus = inject(EventBus);
  private readonly website = inject(GoToWebsiteService);

  navigateToOstrina(url: string | undefined, onExit?: () => void): void {
    if (!url) return;
    const address = new URL(this.auth.getAuthUrl(), document.baseURI);
    address.searchParams.append('client_id', AppEnvironment.config.ostrina.clientId);
    // The identity service expects the address encoded once more than a query value is.
    address.searchParams.append('redirect_uri', encodeURI(url));
    address.searchParams.append('response_type', 'token');

    this.website.openWebpage(address.href, false, onExit).message$.subscribe(({ data }) => {
      const value = (data as FileMessage)?.value;
      if (value?.file)
        this.bus.publish('DOWNLOAD_BLOB', {
          fileName: value.filename,
          blob: value.file,
          mimeType: value.type,
        });
    });
  }
}
