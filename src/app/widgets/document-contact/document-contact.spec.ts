/*
 * Tests the factory on plain data and the card on its rendered text. The factory's tests check
 * which values come from the first item and which are gathered from all. The card's tests start
 * from one complete contact and change a field at a time, to see whether e-mail is offered and
 * which sentence appears, then follow a click on the download button.
 */
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp, render } from '@core/testing/test-app';
import texts from '../../../assets/i18n/tq5-kvo-ep-front-i18n/widgets/en.json';
import type { DocumentContact } from './document-contact';
import { DocumentContactComponent } from './document-contact-component';
import { type ContactConsolidation, DocumentContactFactory } from './document-contact-factory';

/**
 * Has two e-mail addresses, so that the tests show which one is taken.
 */
const COMPANY = {
  code: 'KVO',
  emails: ['a@keeper.example', 'b@keeper.example'],
  addresses: [{ lines: ['Keeper', 'Transfers'], zipCode: '26956', city: 'Valence', country: 'France' }],
};
/**
 * The subject holds characters that a link must encode, and the reference holds markup that must
 * come out as text.
 */
const CONTACT: DocumentContact = {
  documentUrl: 'https://keeper.example/form.pdf',
  documentName: 'Form',
  email: 'a@keeper.example',
  objectEMail: 'In & out?',
  accountManagerCompany: 'KVO',
  referenceContract: '<i>A</i>',
  address: ['Keeper'],
  isEmailShouldBeDisplayed: true,
};

beforeEach(() => {
  // Loads the real English texts, because the tests compare whole sentences and not keys.
  TestBed.configureTestingModule({ providers: provideTestApp({ texts: [texts] }) });
});

describe('DocumentContactFactory', () => {
  // The channel is also the form's URL, which shows from which consolidation the form was taken.
  const consolidation = (
    ids: string[],
    channel: 'SELF_SERVICE' | 'CUSTOMER_SERVICE',
  ): ContactConsolidation => ({
    formUrl: `/${channel}`,
    receiverProductPartnerContractIds: ids,
    demandChannels: [{ channel }],
  });

  it('builds one contact for the consolidations of a company, after the first', () => {
    const factory = TestBed.inject(DocumentContactFactory);
    // B appears in both, and the channels differ, so both the merging of references and the
    // precedence of the first show in the result.
    const both = [consolidation(['A', 'B'], 'SELF_SERVICE'), consolidation(['B', 'C'], 'CUSTOMER_SERVICE')];
    expect(factory.buildAccountConsolidationDocumentContact('PER', both, COMPANY)).toMatchObject({
      documentUrl: '/SELF_SERVICE',
      email: 'a@keeper.example',
      referenceContract: 'A, B, C',
      address: ['Keeper', 'Transfers', '26956 Valence France'],
      isEmailShouldBeDisplayed: false,
    });
    // An empty list gives null, not an empty contact.
    expect(factory.buildAccountConsolidationDocumentContact('PER', [], COMPANY)).toBeNull();
  });

  it('names each life-annuity product once, and needs no address', () => {
    // 'PER' comes twice but is named once in the label, at its first place.
    const products = ['PER', 'PERCO', 'PER'].map((label) => ({
      label,
      documentUrl: null,
      documentName: '',
      emailObject: '',
    }));
    // The company has nothing but a code: the missing e-mails become null and the missing
    // addresses an empty list.
    expect(
      TestBed.inject(DocumentContactFactory).buildLifeAnnuityDocumentContact(products, { code: 'BRV' }),
    ).toMatchObject({
      label: 'PER and/or PERCO',
      email: null,
      address: [],
    });
  });
});

describe('DocumentContactComponent', () => {
  // Each row gives the changed fields, whether a mail link is expected, and a text to find. In the
  // last one the tags appear in `textContent`, so the reference was rendered as characters and not
  // as an element.
  it.each<[Partial<DocumentContact>, boolean, string]>([
    [{}, true, 'Or post it to:'],
    [{ isEmailShouldBeDisplayed: false }, false, 'Or post the completed document to:'],
    [{ email: null }, false, 'Post the completed document to:'],
    [{ email: '' }, false, 'Or post it to:'],
    [{ accountManagerCompany: 'BRV' }, true, '<i>A</i> Incoming transfer'],
  ])('with %j offers e-mail: %s, and says "%s"', async (more, hasMail, text) => {
    const { element } = await render(DocumentContactComponent, { documentContact: { ...CONTACT, ...more } });
    // Without e-mail the card holds no link at all, so the optional chain gives undefined and not
    // null.
    expect(element.querySelector('a')?.getAttribute('href')).toBe(
      hasMail ? 'mailto:a@keeper.example?subject=In%20%26%20out%3F' : undefined,
    );
    expect(element.textContent).toContain(text);
  });

  it('opens the document, then tells its host', async () => {
    const { element, fixture } = await render(DocumentContactComponent, { documentContact: CONTACT });
    const heard: unknown[] = [];
    // Both listeners write to the same array, so the comparison below also checks their order: the
    // bus first, the host second.
    TestBed.inject(EventBus)
      .of('DOWNLOAD_FROM_APP_MOBILE')
      .subscribe((url) => heard.push(url));
    fixture.componentInstance.documentDownload.subscribe((contact) => heard.push(contact));
    element.querySelector('button')?.click();
    expect(heard).toEqual([CONTACT.documentUrl, CONTACT]);
  });
});
