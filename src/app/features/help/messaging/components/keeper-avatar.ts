import { Component } from '@angular/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';

/** The keeper's mark in a disc, whose size the host's class gives. */
@Component({
  selector: 'app-keeper-avatar',
  host: { class: 'grid flex-none place-items-center rounded-full bg-primary-600' },
  template: '<img class="w-3/5" alt="" [src]="logo" />',
})
export class KeeperAvatar {
  protected readonly logo = EnvironmentHelper.getImagesUrl('velmora-logo.png');
}
