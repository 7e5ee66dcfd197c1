/*
 * Lower-cases a name and capitalises it part by part, leaving particles and elided letters small.
 */
import { Injectable, Pipe, PipeTransform } from '@angular/core';

const SEPARATORS = /[ \-'(]/g;
const PARTICLES = ['de', 'du', 'des', 'von', 'der', 'et'];

function capitalizePart(part: string): string {
  // The "d" of "d'epsilon" stays small, but the "o" of "o'delta" becomes "O'Delta".
  const isInitial = part.length === 1 && part !== 'o';
  // As in "d'Epsilon": what follows the separator has its own turn.
  const isElided = part.charAt(1).search(SEPARATORS) === 0;
  if (isInitial || isElided || PARTICLES.includes(part)) return part;
  const name = part.trimStart();
  return name.charAt(0).toUpperCase() + name.slice(1);
}

/** "ALPHA-BETA DE LA GAMMA" gives "Alpha-Beta de La Gamma". */
export function capitalizeName(value: string): string {
  const name = value.toLowerCase();
  if (name.length === 1) return name;
  const separators = name.match(SEPARATORS);
  if (!separators) return capitalizePart(name);
  // Makes one pass for each separator found and joins with the same one, so the punctuation
  // survives. "kappa (née lambda)" becomes "Kappa (née Lambda)" at the blank and "Kappa (Née
  // Lambda)" at the bracket.
  return separators.reduce(
    (text, separator) => text.split(separator).map(capitalizePart).join(separator),
    name,
  );
}

@Injectable({ providedIn: 'root' })
@Pipe({ name: 'capitalizeName' })
export class CapitalizeNamePipe implements PipeTransform {
  transform(value: string | null | undefined): string {
    return capitalizeName(value ?? '');
  }
}
