import { Directive, ElementRef, inject, input, OnInit } from '@angular/core';
import { HtmlCleaner } from '@core/helpers/html-cleaner';

/** Shows paragraphs of the CMS without the line break that it writes between them. The text is read once. */
@Directive({ selector: '[appJaliosParagraph]', host: { class: 'cms-text' } })
export class JaliosParagraph implements OnInit {
  readonly appJaliosParagraph = input.required<string | null | undefined>();
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  ngOnInit(): void {
    const html = this.appJaliosParagraph();
    if (html) this.host.innerHTML = HtmlCleaner.clean(html.replace(/(<\/p>)\r\n(?=<p)/gi, '$1'));
  }
}
