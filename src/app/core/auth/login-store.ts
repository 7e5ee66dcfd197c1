import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { SensorKind } from '../bridge/ports';
import { ObservableStore } from '../store/observable-store';
import { AuthService, IdpSsoAnswer } from './auth-service';

/** Both are absent until the sensor has been looked for, and never both true. */
export interface LoginState {
  supportFingerprint?: boolean;
  supportFacialRecognition?: boolean;
}

/** Which biometrics this device offers. */
@Injectable({ providedIn: 'root' })
export class LoginStore extends ObservableStore<LoginState> {
  private readonly auth = inject(AuthService);

  constructor() {
    super({});
  }

  /** Nothing when the device has no sensor that can be used. */
  setSensor(kind?: SensorKind): void {
    this.setState({
      supportFingerprint: kind === 'finger' || kind === 'biometric',
      supportFacialRecognition: kind === 'face',
    });
  }

  getSupportFingerprint(): boolean | undefined {
    return this.state.supportFingerprint;
  }

  getSupportFacialRecognition(): boolean | undefined {
    return this.state.supportFacialRecognition;
  }

  isSupportingBiometric(): boolean {
    const { supportFingerprint, supportFacialRecognition } = this.state;
    return supportFingerprint === true || supportFacialRecognition === true;
  }

  initIdpSso(): Observable<IdpSsoAnswer> {
    return this.auth.initIdpSso();
  }
}
