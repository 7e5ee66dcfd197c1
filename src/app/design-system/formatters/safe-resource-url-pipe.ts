import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { DomSanitizer, SafeResourceUrl } from '@angular/platform-browser';
import { AppEnvironment } from '@core/config/app-environment';

const originOf = (address: string): string | undefined =>
  URL.canParse(address) ? new URL(address).origin : undefined;

/** The address of a frame, when it is one of the partners whose pages the app shows within its own; else nothing. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'safeResourceUrl' })
export class SafeResourceUrlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(value: string | null | undefined): SafeResourceUrl | null {
    const { links, videos } = AppEnvironment.config;
    const origin = originOf(value ?? '');
    const trusted = [links.chatbot, links.pensevia, ...Object.values(videos)].map(originOf);
    const isTrusted = !!value && origin !== 'null' && trusted.includes(origin);
    return isTrusted ? this.sanitizer.bypassSecurityTrustResourceUrl(value) : null;
  }
}
