import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { DomSanitizer, SafeResourceUrl } from '@angular/platform-browser';
import { AppEnvironment } from '@core/config/app-environment';
import { parseUrl } from '@core/helpers/parse-url';

const originOf = (address: string): string | undefined => parseUrl(address)?.origin;

/** The address of a frame or a style sheet, when it is a partner's that the app shows within its pages; else nothing. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'safeResourceUrl' })
export class SafeResourceUrlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(value: string | null | undefined): SafeResourceUrl | null {
    const { links, paynexa, videos } = AppEnvironment.config;
    const origin = originOf(value ?? '');
    const trusted = [links.chatbot, links.pensevia, paynexa.urls.css, ...Object.values(videos)].map(originOf);
    const isTrusted = !!value && origin !== 'null' && trusted.includes(origin);
    return isTrusted ? this.sanitizer.bypassSecurityTrustResourceUrl(value) : null;
  }
}
