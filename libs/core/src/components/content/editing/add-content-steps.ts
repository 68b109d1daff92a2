export enum AddContentStep {
  TYPE = 'type',
  DETAILS = 'details',
  CREATE_CATEGORY = 'create_category',
}

export enum ContentAttachmentType {
  NONE = 'none',
  IMAGE = 'image',
  VIDEO = 'video',
  URL = 'url',
  /** Given by its address. */
  PDF = 'pdf',
}
