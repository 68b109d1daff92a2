/** Where an item of the content library comes from. */
export enum ContentType {
  UserContent = 'user_content',
  PartnerContent = 'partner_content',
  RecommendedCartContent = 'recommended_cart_content',
  SharedCartContent = 'shared_cart_content',
  TeamContent = 'team_content',
}

/** Source and medium of an item. */
export enum ContentCategory {
  PartnerVideo = 'partner_video',
  PartnerImage = 'partner_image',
  PartnerPDF = 'partner_pdf',
  PartnerLink = 'partner_link',
  PartnerScript = 'partner_script',
  TeamVideo = 'team_video',
  TeamImage = 'team_image',
  TeamPDF = 'team_pdf',
  TeamLink = 'team_link',
  TeamScript = 'team_script',
  UserVideo = 'user_video',
  UserImage = 'user_image',
  UserPDF = 'user_pdf',
  UserLink = 'user_link',
  UserScript = 'user_script',
}

/** Names of built-in items, which can't be deleted. */
export enum ReservedContentNames {
  SolutionTool = 'solution_tool',
  PersonalWebsite = 'personal_website',
}

/** Tags by which the firm puts its own items forward. */
export enum CorporateTags {
  Favorite = 'favorite',
  Featured = 'featured',
}

export enum ContentCategoryType {
  /** A virtual part of the firm's library. */
  Subcategory = 'subcategory',
  System = 'system',
  User = 'user',
}

export enum ContentSubCategoryType {
  CorporateFavorites = 'corporate_favorites',
  Custom = 'custom',
  Scripts = 'scripts',
  PDFs = 'pdfs',
  Images = 'images',
  Videos = 'videos',
  Links = 'links',
}

export enum ContentCategorySystemFolder {
  CorporateContent = 'corporate_content',
  MyContent = 'all_my_content',
  FavoriteContent = 'favorite_content',
  TeamContent = 'team_content',
  RecommendedCarts = 'recommended_carts',
}

/** The virtual folder that holds what a search found. */
export const SEARCH_RESULTS_FOLDER = 'search_results';

/** Where an item is shared to when it goes to no contact in particular. */
export enum SocialContentPlatform {
  Facebook = 'facebook',
  Linkedin = 'linkedin',
  Mobile = 'mobile',
  Pinterest = 'pinterest',
  Twitter = 'twitter',
  Web = 'web',
  KakaoTalk = 'kakaotalk',
  Wechat = 'wechat',
}

/** The channel by which an item went to a contact. */
export enum ContactContentDestination {
  EmailWeb = 'email_web',
  EmailMobile = 'email_mobile',
  SMS = 'sms',
  MessengerWeb = 'messenger_web',
  MessengerMobile = 'messenger_mobile',
  InstagramWeb = 'instagram_web',
  InstagramMobile = 'instagram_mobile',
  LinkedinWeb = 'linkedin_web',
  LinkedinMobile = 'linkedin_mobile',
  CopyWeb = 'copy_web',
  CopyMobile = 'copy_mobile',
  WhatsappWeb = 'whatsapp_web',
  WhatsappiOS = 'whatsapp_ios',
  WhatsappAndroid = 'whatsapp_android',
  Wechat = 'wechat',
  Kakao = 'kakaotalk',
}

/** The side of the sponsor's tree on which a cart's buyer is placed. */
export enum PlacementSide {
  A = 'Alternating',
  L = 'Left',
  R = 'Right',
  M = 'Minor',
}
