export type { DocumentContact } from './models/document-contact';
