// Accounts hold settings under these texts, so the text of a key must never change.

export const APP_RATING_SEEN_AT = "app-rating-seen-at";
export const MFA_ENABLED = "mfa-enabled";
export const SEEN_GUIDES = "seen_guides";
export const DISCOVER_NEW_FEATURES = "discover-new-features";
export const SEEN_TRV_GROUP_DOT = "seen-trv-group-dot";
/** The user has opened the offer of a new hub. */
export const TAVIK1_OFFER_SEEN = "tavik1-offer-seen";
/** The user has opened the history of the heating. */
export const SEEN_HEATING_HISTORY = "seen-heating-history";
export const FIRST_TIME_MIMIC_MODE_MODAL = "first-time-mimic-mode-modal";
/** The journey in which the home is moving to a new hub. */
export const CURRENT_HUB_MIGRATION_TYPE_KEY = "current-hub-migration-type";
// What the user has seen and answered of an audio hub.
export const QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE = "quenta-sensors-first-time-unmute-done";
export const QUENTA_SENSORS_HELP_REQUESTED = "quenta-sensors-help-requested";
export const QUENTA_SENSORS_NO_SMOKE_CO = "quenta-sensors-does-not-have-smoke-co";
export const QUENTA_SENSORS_FIRST_EVENT_VIEWED = "quenta-sensors-first-event-viewed";
export const QUENTA_ANALYTICS_SHARING_MODAL_VIEWED = "quenta-analytics-sharing-modal-viewed";
// How far the user has come in getting to know the full boiler monitor.
export const HSGF_ONBOARDING_INTRO_VIEWED = "hsgf-onboarding-intro-viewed";
export const HSGF_ONBOARDING_CONTROL_VIEWED = "hsgf-onboarding-control-viewed";
export const HSGF_ONBOARDING_NOTIFICATIONS_SET = "hsgf-onboarding-notifications-set";

/** The user has finished the set-up of the cost tracker. */
export const HCT_ONBOARDING_COMPLETE = "HCT_ONBOARDING_COMPLETE";
/** When the user is asked next whether the gas tariff still holds. */
export const NEXT_SEEN_UPDATE_TARIFF_CARD = "NEXT_SEEN_UPDATE_TARIFF_CARD";

// What the user has seen of the alarm, and answered to it.
export const SEEN_KEEPWARD_LITE = "seen-keepward-lite";
export const SEEN_FLASH_LIGHTS_BEFORE_ALARM = "seen-flash-lights-before-alarm";
export const SEEN_FEATURE_CAMERA_SIREN = "seen-feature-camera-siren";
export const PIN_SHEET_SHOWN_AT = "keypad-pin-sheet-shown-at";
export const PIN_SHEET_DISMISSED = "keypad-pin-sheet-dismissed";

// One for each product, home or offer; `buildKey` adds its id.
export const MANUAL_TARGET_SETTING = "manual-target";
export const BOOST_TARGET = "boost-target";
export const BOOST_DURATION = "boost-duration";
export const BOOST_START_TIME = "boost-start-time";
export const BOOST_PREVIOUS_TARGET = "boost-previous-target";
export const BOOST_PREVIOUS_MODE = "boost-previous-mode";
export const DASHBOARD_AUTOMATICALLY_ADDED = "dashboard-automatically-added";
/** The lights of a new light bridge are still to come to the dashboard. */
export const HUE_LIGHTS_AWAITED = "hue-lights-awaited";
export const SEEN_OFFER = "seen-offer";
/** Until when a boiler monitor watches whether a repair has helped. */
export const SYSTEM_CHECK_EXPIRY = "SYSTEM_CHECK_EXPIRY";
/** The user has chosen how to hear of heating that doesn't warm the home. */
export const HFA_ONBOARDING_COMPLETE = "HFA_ONBOARDING_COMPLETE";

export const buildKey = (baseKey: string, id: string) => `${baseKey}-${id}`;

/** The user's choice for one beta feature. */
export const CORVEL_BETA_LABS_FEATURE_TOGGLE = "corvel-beta-labs-$featureName";
