import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';

/** The same address with other parameters is another page. */
export class NoReuseRouteStrategy extends IonicRouteStrategy {
  override shouldReuseRoute(): boolean {
    return false;
  }
}
