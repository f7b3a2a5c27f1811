/** Where scenery for X-Plane's own airports is made and handed in. */
export const SCENERY_GATEWAY_SITE = 'https://gateway.x-plane.com';
