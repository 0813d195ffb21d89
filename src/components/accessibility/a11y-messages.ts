import { defineMessages } from "@/texts/messages";

/** What a screen reader says of controls that many screens share. */
export const a11yMessages = defineMessages({
  a11yClearText: { id: "a11y.clear-text", defaultMessage: "Clear text" },
  a11yCorvelLogo: { id: "a11y.corvel-logo", defaultMessage: "Corvel" },
  a11yCount: { id: "a11y.count", defaultMessage: "{count} of {total}" },
  a11yDisabled: { id: "a11y.disabled", defaultMessage: "Disabled" },
  a11yDoubleGoBack: { id: "a11y.double-tap-go-back", defaultMessage: "Double tap to go back" },
  a11yDoubleTapChange: { id: "a11y.double-tap-change", defaultMessage: "Double tap to change" },
  a11yDoubleTapSelect: { id: "a11y.double-tap-select", defaultMessage: "Double tap to select" },
  a11yNotVisible: { id: "a11y.not-visible", defaultMessage: "Hidden" },
  a11yProductPage: { id: "a11y.product-page", defaultMessage: "Double tap to open {productName}" },
  a11ySelected: { id: "a11y.selected", defaultMessage: "selected" },
  a11yStartBoost: { id: "a11y.start-boost", defaultMessage: "Double tap to start a boost" },
  a11yStopBoost: { id: "a11y.stop-boost", defaultMessage: "Double tap to stop the boost" },
  a11yToggleVisibility: { id: "a11y.toggle-visibility", defaultMessage: "Show or hide the text" },
  a11yVisible: { id: "a11y.visible", defaultMessage: "Shown" },
  menuBackVoiceover: { id: "menu.back-voiceover", defaultMessage: "Back" },
});
