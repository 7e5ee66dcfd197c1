import { inject, Injectable } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { RouterStateSnapshot, TitleStrategy } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';

@Injectable()
export class PageTitleStrategy extends TitleStrategy {
  private readonly title = inject(Title);
  private readonly translate = inject(TranslateService);

  updateTitle(state: RouterStateSnapshot): void {
    const title = this.buildTitle(state) ?? String(this.translate.instant('component.common.velmora'));
    this.title.setTitle(title);
  }
}
