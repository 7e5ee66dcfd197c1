/*
 * Loads the sections named by the address, or all families, and renders them together with links
 * for language and family. Loading starts in the constructor and fills the signal once, when every
 * import has settled. A section that fails to load is left out without stopping the others.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, inject, signal, Type } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { FAMILIES } from './families';

interface Section {
  name: string;
  component: Type<unknown>;
}

/**
 * "/dev/gallery/buttons" splits into "", "dev", "gallery", "buttons", so index 3 is the family. It
 * is undefined or empty for the bare gallery address.
 */
const asked = window.location.pathname.split('/')[3];

async function load(name: string): Promise<Section | undefined> {
  try {
    const file = (await import(`./sections/${name}.ts`)) as { default: Type<unknown> };
    return { name, component: file.default };
  } catch (error) {
    // A family without a section file is expected and passes silently; other errors are logged.
    const isMissing = String(error).includes('Module not found in bundle');
    if (!isMissing) console.error(error);
    return undefined;
  }
}

/** Every part in every state: /dev/gallery shows all families, /dev/gallery/buttons one. */
@Component({
  selector: 'app-gallery',
  imports: [NgComponentOutlet],
  host: { class: 'absolute inset-0 block overflow-auto' },
  template: `
    <header class="page-column flex flex-wrap items-baseline gap-x-4 gap-y-1 pt-4 text-sm">
      @for (code of languages; track code) {
        <a
          class="tq5-component-link-native"
          [href]="'?lang=' + code"
          [attr.aria-current]="code === language"
          [class.font-bold]="code === language"
          >{{ code }}</a
        >
      }
      @if (one) {
        <a class="tq5-component-link-native" [href]="'/dev/gallery?lang=' + language">all families</a>
      } @else {
        @for (section of sections(); track section.name) {
          <a
            class="tq5-component-link-native"
            [href]="'/dev/gallery/' + section.name + '?lang=' + language"
            >{{ section.name }}</a
          >
        }
      }
    </header>
    <main>
      @for (section of sections(); track section.name) {
        <section class="page-column py-4" [id]="section.name" [attr.aria-label]="section.name">
          <h2 class="tq5-component-heading mb-4 text-primary-600">{{ section.name }}</h2>
          <ng-container [ngComponentOutlet]="section.component" />
        </section>
      }
    </main>
  `,
})
export class Gallery {
  protected readonly one = !!asked;
  /**
   * The language links hold only a query, so the browser reloads the same path and keeps the
   * chosen family.
   */
  protected readonly languages = ['fr', 'en', 'de', 'zh'];
  protected readonly language = inject(ContextProvider).currentLanguage;
  protected readonly sections = signal<readonly Section[]>([]);

  constructor() {
    const names = asked ? [asked] : FAMILIES;
    // Promise.all keeps the order of the names, whichever import finishes first.
    void Promise.all(names.map(load)).then((found) =>
      this.sections.set(found.filter((section) => section !== undefined)),
    );
  }
}
