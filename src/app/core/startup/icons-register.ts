import { inject, Injectable } from '@angular/core';
import { MatIconRegistry } from '@angular/material/icon';
import { DomSanitizer } from '@angular/platform-browser';
import { AppEnvironment } from '../config/app-environment';

/** Makes the configured icons known as "tq5:" and their name. A file is fetched when its icon is first shown. */
@Injectable({ providedIn: 'root' })
export class IconsRegister {
  private readonly registry = inject(MatIconRegistry);
  private readonly sanitizer = inject(DomSanitizer);

  initIconRegistry(): void {
    const { baseUrl = '', url: folder, namespace, svgs = [] } = AppEnvironment.config.icons;
    for (const { name, url } of svgs) {
      const address = this.sanitizer.bypassSecurityTrustResourceUrl(baseUrl + folder + url);
      this.registry.addSvgIconInNamespace(namespace, name, address);
    }
  }
}
