/*
 * Checks the HTML cleaner from both sides: markup that must come out unchanged, and markup that
 * must lose some or all of its parts. Results are compared as text, so even an attribute left
 * empty counts.
 */
import { HtmlCleaner } from './html-cleaner';

describe('HtmlCleaner', () => {
  // The inputs are written as the cleaner writes its output, or they would not compare equal:
  // "&amp;" in addresses, and styles as "name: value" joined by "; " without a semicolon at the
  // end.
  it.each([
    '<p class="tq5-theme-p-bold" style="color: #5b244d; text-align: center">Votre <strong>épargne</strong></p>',
    '<table border="1" cellpadding="4"><tbody><tr><td colspan="2">PEE</td></tr></tbody></table>',
    '<a href="/def_int_ep/ep/menu.do?dfAT=menu&amp;dfMenuId=SC_EP_OP_HIS" target="_blank">Historique</a>',
    '<a id="lien-parametre" href="#">Paramétrer les cookies</a>',
    '<a href="tel:+33100000000">Appeler</a>',
    '<ul><li>Un</li></ul><img src="https://www.velmora.example/a.png" alt="Un arbre" width="20">',
  ])('keeps %s', (html) => {
    expect(HtmlCleaner.clean(html)).toBe(html);
  });

  // A form and its button go but the text "OK" stays, whereas scripts and styles lose their
  // content too. Style names are matched as written, so one spelt with a CSS escape is dropped,
  // and a url() with a scheme adds a second colon, which alone rules out its declaration. The id
  // "lien-parametre" survives on a link only, not on a paragraph.
  it.each([
    ['<script>steal()</script>Texte', 'Texte'],
    ['<img src="x" onerror="steal()">', '<img src="x">'],
    ['<a href="javascript:steal()">a</a>', '<a>a</a>'],
    ['<a href=" java&#10;script:steal()">a</a>', '<a>a</a>'],
    ['<a href="data:text/html,<script>steal()</script>">a</a>', '<a>a</a>'],
    ['<a href="velmora-savings://close">a</a>', '<a>a</a>'],
    ['<a href="wallet2:pay">a</a>', '<a>a</a>'],
    ['<svg onload="steal()"><script>steal()</script><circle r="9"/></svg>', ''],
    ['<math><mtext><style><img src onerror="steal()"></style></mtext></math>', ''],
    ['<iframe src="https://strangers.example"></iframe><object data="x"></object><embed src="x">', ''],
    ['<form action="https://strangers.example"><input name="iban"><button>OK</button></form>', 'OK'],
    ['<style>body { display: none }</style>', ''],
    ['<link rel="stylesheet" href="x"><meta http-equiv="refresh" content="0;url=x"><base href="x">', ''],
    ['<p style="position: fixed; inset: 0; z-index: 9; color: red">a</p>', '<p style="color: red">a</p>'],
    ['<p style="pos\\69tion: fixed">a</p>', '<p style="">a</p>'],
    [
      '<p style="margin-top: -900px; background: url(https://strangers.example/seen)">a</p>',
      '<p style="">a</p>',
    ],
    ['<p class="fixed -mt-96 backdrop tq5-theme-p-bold">a</p>', '<p class="tq5-theme-p-bold">a</p>'],
    ['<p id="main" name="main" data-x="1">a</p>', '<p>a</p>'],
    ['<a id="main">a</a><p id="lien-parametre">b</p>', '<a>a</a><p>b</p>'],
    [null, ''],
  ])('makes %s harmless', (html, clean) => {
    expect(HtmlCleaner.clean(html)).toBe(clean);
  });
});
