/** What the phone calls its two fences. */
export const ARRIVING = "arriving";
export const LEAVING = "leaving";

export const ACTIVE = "active";
export const INACTIVE = "inactive";
export const GEOLOCATION_STATUS = "geolocation_status";
export const GEOLOCATION_HOME = "geolocation_home";
