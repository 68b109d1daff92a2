export enum SHIPPING_CARRIERS {
  CanadaPost = 'canadaPost',
  Narvar = 'narvar',
  NPF = 'npf',
}

export interface TrackingLink {
  shippingCarrier: SHIPPING_CARRIERS;
  /** `{tracking_id}` stands for the order's tracking number, `{subdomain}` for the firm's name at the carrier. */
  trackingURL: string;
}

/** Where the carriers show how far a parcel has come. */
export const TRACKING_LINKS: readonly TrackingLink[] = [
  {
    shippingCarrier: SHIPPING_CARRIERS.CanadaPost,
    trackingURL: 'https://www.canadapost-postescanada.ca/track-reperage/en#/search?searchFor={tracking_id}',
  },
  {
    shippingCarrier: SHIPPING_CARRIERS.Narvar,
    trackingURL: 'https://{subdomain}.narvar.com/tracking/{subdomain}/usps?tracking_numbers={tracking_id}',
  },
  {
    shippingCarrier: SHIPPING_CARRIERS.NPF,
    trackingURL: 'https://tracking.npf.example/kiosk/Orders/frmTracking.aspx?carrierId=EP&id={tracking_id}',
  },
];
