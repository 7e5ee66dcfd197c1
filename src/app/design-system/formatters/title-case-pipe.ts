import { Injectable, Pipe, PipeTransform } from '@angular/core';

const WORD = /\p{L}\S*/gu;

/** "MON ÉPARGNE" gives "Mon Épargne". Angular's own pipe brings a list of all letters to the sign-in page. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'titlecase' })
export class TitleCasePipe implements PipeTransform {
  transform(value: string | null | undefined): string {
    return (value ?? '').replace(WORD, (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase());
  }
}
