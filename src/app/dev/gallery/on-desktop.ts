import { Directive, Injectable } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';

@Injectable()
class DesktopMediaProvider extends MediaProvider {
  override isDesktop(): boolean {
    return true;
  }

  override isAppMobile(): boolean {
    return false;
  }
}

/** Shows the parts within as on a desktop outside the phone app, which no address of the app does. */
@Directive({
  selector: '[appOnDesktop]',
  providers: [{ provide: MediaProvider, useClass: DesktopMediaProvider }],
})
export class OnDesktop {}
