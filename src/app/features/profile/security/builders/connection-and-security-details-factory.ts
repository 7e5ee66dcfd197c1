/*
 * Builds the lines of the connection and security page from the user data, the profile warnings
 * and the sensor state. One local function gives the lines their common shape, and a helper for
 * each contact detail chooses between its value and a warning. Nothing is cached, so a caller must
 * build again after the data changes.
 */
import { inject, Injectable } from '@angular/core';
import { LoginStore } from '@core/auth/login-store';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { Texts } from '@design-system/formatters/texts';
import { describePostedCode } from '../../builders/posted-code';
import type { ConnectionAndSecurityAction } from '../../models/contact';
import type { ConnectionAndSecurityItem } from '../models/connection-and-security-item';

type Content = Pick<ConnectionAndSecurityItem, 'label' | 'warningMessage' | 'shouldDisplayOtpButton'>;

/**
 * A fixed mask, which tells nothing about the length of the real password.
 */
const HIDDEN_PASSWORD = '**********';

@Injectable({ providedIn: 'root' })
export class ConnectionAndSecurityDetailsFactory {
  private readonly user = inject(UserProvider);
  private readonly login = inject(LoginStore);
  private readonly media = inject(MediaProvider);
  private readonly texts = inject(Texts);

  buildConnectionAndSecurityDetails(): ConnectionAndSecurityItem[] {
    // Without content a line has a title and a button but neither value nor warning, as for the
    // security line. The Content type holds none of the fixed fields, so the spread cannot replace
    // them.
    const line = (
      title: string,
      click: ConnectionAndSecurityAction,
      dataTestId: string,
      content?: Content,
    ) => ({
      title: this.text(title),
      click,
      dataTestId,
      edit: true,
      ...content,
    });
    // The array order is the display order. Each click must stay unique, because the list
    // component tracks its rows by it.
    return [
      line('personal-mobile-number', 'UPDATE_MOBILE_CLICK', 'update-mobile-button', this.mobile()),
      line(
        'personal-email',
        'UPDATE_PERSONAL_EMAIL_CLICK',
        'update-personal-email-button',
        this.personalEmail(),
      ),
      line('rescue-email', 'UPDATE_RESCUE_EMAIL_CLICK', 'update-rescue-email-button', this.rescueEmail()),
      line('password', 'UPDATE_PASSWORD_CLICK', 'update-password-button', { label: HIDDEN_PASSWORD }),
      line('secret-question', 'UPDATE_SECRET_QUESTION_CLICK', 'update-secret-question-button', {
        label: this.user.getUserData()?.secretQuestion,
      }),
      ...(this.mayHaveSensor() ? [line('security', 'UPDATE_SECURITY_CLICK', 'update-security-button')] : []),
    ];
  }

  private mobile(): Content {
    const { user } = this;
    // Checked before the posted code, so that a profile with both warnings shows 'no-mobile' and
    // offers no button for a code.
    if (!user.hasMobileNumber()) return this.warning('no-mobile');
    const warningMessage = describePostedCode(user, this.texts);
    // A posted code hides the number: with '06' on file the line still shows the warning, and the
    // button to enter the code.
    if (warningMessage) return { warningMessage, shouldDisplayOtpButton: true };
    const label = user.getPersonalPhone();
    // Covers user data without a phone, where no warning has been set: a null record ends here or
    // above with the same text.
    return label ? { label } : this.warning('no-mobile');
  }

  private personalEmail(): Content {
    const label = this.user.getPersonalEmail();
    return label ? { label } : this.warning('no-personal-email');
  }

  private rescueEmail(): Content {
    const label = this.user.getRescueEmail();
    // Both conditions are needed, since a NO_RESCUE_EMAIL warning counts even while an address is
    // on file.
    if (!label || !this.user.hasRescueEmail()) return this.warning('no-rescue-email');
    // Spreading false adds nothing, so a valid address gives a label alone. An invalid one keeps
    // its label beside the warning.
    return { label, ...(this.user.hasInvalidRescueEmail() && this.warning('invalid-rescue-mail')) };
  }

  /** Also true while the device has not been asked. */
  private mayHaveSensor(): boolean {
    const { login } = this;
    // Compares with false on purpose: an undefined answer is not a refusal, so the line stays
    // until both sensors are known to be absent.
    const hasNone = login.getSupportFingerprint() === false && login.getSupportFacialRecognition() === false;
    return this.media.isAppMobile() && !hasNone;
  }

  private warning(name: string): Content {
    return { warningMessage: this.text(name) };
  }

  private text(name: string): string {
    return this.texts.get(`component.profile.connection-and-security-details.${name}`);
  }
}
