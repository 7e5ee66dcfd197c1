/*
 * Shows the switch for biometric sign-in with texts that suit the platform and its sensor.
 * LoginHelper keeps the setting, and a signal mirrors it so that the template can follow. Each
 * toggle updates both and then publishes what happened on the event bus, with an extra trace when
 * biometrics are being allowed.
 */
import { Component, inject, signal } from '@angular/core';
import { MenuTraceBuilder, MenuTraceCode } from '@core/analytics/catalogue/menu-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { LoginHelper } from '@core/auth/login-helper';
import { PhonePlatform } from '@core/bridge/ports';
import { EventBus } from '@core/events/event-bus';
import { Switch } from '@design-system/inputs/switch';
import { PageLayout } from '@design-system/page/page-layout';
import { TranslatePipe } from '@ngx-translate/core';
import { SecuritySettingsService } from '../builders/security-settings-service';

/** Allows or refuses the biometric sign-in on this device. */
@Component({
  selector: 'app-security-settings-page',
  imports: [PageLayout, Switch, TranslatePipe],
  providers: [SecuritySettingsService],
  template: `
    @let params = { myDevice: myDevice | translate };
    <app-page-layout>
      <div class="tq5-theme-layer-xs divide-y divide-(--app-line) px-4 *:py-4">
        <app-switch
          [label]="settings.label"
          [checked]="isAllowBiometrics()"
          (toggled)="toggleAllowBiometrics()"
        />
        <div class="space-y-2">
          <p>{{ settings.description | translate: params }}</p>
          @if (isAllowBiometrics()) {
            <p>{{ settings.idFail | translate }}</p>
          }
        </div>
        @if (!isAllowBiometrics()) {
          <p>{{ settings.explanation | translate: params }}</p>
        }
        <p class="soft text-sm">{{ settings.legal | translate: params }}</p>
      </div>
    </app-page-layout>
  `,
})
export class SecuritySettingsPage {
  private readonly bus = inject(EventBus);
  private readonly login = inject(LoginHelper);
  private readonly phone = inject(PhonePlatform);

  /**
   * Evaluated once when the page is created, and it reads phone, so it must stay below that field.
   */
  protected readonly settings = inject(SecuritySettingsService).buildSecuritySettings(
    this.phone.isAndroid,
    this.phone.isIos,
  );
  /**
   * These are keys, not texts: the template translates the chosen one and passes the result as the
   * myDevice parameter of the longer sentences.
   */
  protected readonly myDevice = this.phone.isTablet()
    ? 'page.security-settings.my-device.tablet'
    : 'page.security-settings.my-device.smartphone';
  /**
   * Starts from the stored setting. LoginHelper is read through a plain call here, so later
   * changes reach the template only through this signal.
   */
  protected readonly isAllowBiometrics = signal(this.login.isAllowBiometrics());

  protected toggleAllowBiometrics(): void {
    // Starts from the stored setting and not from the signal, so the new value is the opposite of
    // what LoginHelper holds even if the two have drifted apart.
    const isAllowed = !this.login.isAllowBiometrics();
    this.login.setAllowBiometrics(isAllowed);
    this.isAllowBiometrics.set(isAllowed);
    // Only allowing is traced as an action. Switching from allowed to refused skips this block and
    // publishes just the view below.
    if (isAllowed) {
      const code = MenuTraceCode.MENU_SECURITY_SETTINGS_ACTION_BIOMETRICS;
      this.bus.publish('ACTION', MenuTraceBuilder.createMenuTraceMobile(code));
    }
    const navigationLog = { featureCode: MobileLogFeatureCode.EP_OP_AUTHBIO };
    this.bus.publish('VIEW', TraceBuilder.createTrace({ logData: { navigationLog } }));
  }
}
