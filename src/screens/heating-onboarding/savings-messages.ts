import { defineMessages } from "@/texts/messages";

/** The first choice of a savings target. */
export const firstTargetMessages = defineMessages({
  title: { id: "heating-savings-target-onboarding.title", defaultMessage: "Set a savings target" },
  subTitle: {
    id: "heating-savings-target-onboarding.sub-title",
    defaultMessage:
      "To help you save, we'll send you hints and tips to heat your home as efficiently as possible. Stick with it and we'll hit your goals.",
  },
  subTitleHint: {
    id: "heating-savings-target-onboarding.sub-title.a11.hint",
    defaultMessage: "Double-tap to set your savings target between 0% and 20%",
  },
  sliderTitle: { id: "heating-savings-target-onboarding.slider.title", defaultMessage: "Savings target" },
  sliderSubTitle: {
    id: "heating-savings-target-onboarding.slider.sub-title",
    defaultMessage: "Set how much you'd like to save",
  },
  savingsTotalLabel: {
    id: "heating-savings-target-onboarding.total.label",
    defaultMessage: "Your 12 month savings",
  },
  savingsInformation: {
    id: "heating-savings-target-onboarding.information",
    defaultMessage: "Now see how your heating budget may vary each month.",
  },
  budgetButton: {
    id: "heating-savings-target-onboarding.budget.btn",
    defaultMessage: "See my monthly budgets",
  },
  modalTitle: {
    id: "heating-savings-target-onboarding.modal.title",
    defaultMessage: "Are you sure you don't want to save?",
  },
  modalSubTitle: {
    id: "heating-savings-target-onboarding.modal.sub-title",
    defaultMessage:
      "Your current savings level is set to 0%. Are you sure you don't want to try and save on your heating cost?",
  },
  modalYesButton: { id: "heating-savings-target-onboarding.modal.yes.btn", defaultMessage: "Yes" },
  modalAdjustButton: {
    id: "heating-savings-target-onboarding.modal.adjust.btn",
    defaultMessage: "Adjust savings level",
  },
  modalOkButton: { id: "heating-savings-target-onboarding.modal.ok.btn", defaultMessage: "OK" },
  substantialModalTitle: {
    id: "heating-savings-target-onboarding.substantial.modal.title",
    defaultMessage: "Ready to make some changes?",
  },
  substantialModalSubTitle: {
    id: "heating-savings-target-onboarding.substantial.modal.sub-title",
    defaultMessage:
      "Saving this much is doable but means making substantial changes to how you normally heat your home. But we will help.",
  },
  substantial2ModalSubTitle: {
    id: "heating-savings-target-onboarding.substantial.modal.sub-title2",
    defaultMessage:
      "Whether it's adjustments to your schedule or slightly lowering the temperature, we'll give you insightful tips to make the most impact.",
  },
});

/** Later changes of it. */
export const targetSettingsMessages = defineMessages({
  title: { id: "hct-savings-target-settings.title", defaultMessage: "Savings target" },
  description: {
    id: "hct-savings-target-settings.sub-title",
    defaultMessage:
      "Adjust your savings percentage to update the budget for this and future months. We'll send you hints and tips to help you hit your savings target.",
  },
  sliderTitle: { id: "hct-savings-target-settings.slider.title", defaultMessage: "Savings target" },
  sliderSubTitle: {
    id: "hct-savings-target-settings.slider-sub-title",
    defaultMessage: "Set how much you'd like to save.",
  },
  savingsTotalLabel: {
    id: "hct-savings-target-settings.total-label",
    defaultMessage: "Your 12 month savings",
  },
  budgetButton: {
    id: "hct-savings-target-settings.budget-button",
    defaultMessage: "Update monthly budgets",
  },
  currency: { id: "hct-savings-target-settings.currency-symbol", defaultMessage: "£{value}" },
  modalTitle: {
    id: "hct-savings-target-settings.modal-title",
    defaultMessage: "Are you sure you don't want to save?",
  },
  modalDescription: {
    id: "hct-savings-target-settings.modal-description",
    defaultMessage:
      "Your current savings level is set to 0%. Are you sure you don't want to try and save on your heating cost?",
  },
  modalTitle2: {
    id: "hct-savings-target-settings.modal-title2",
    defaultMessage: "Ready to make some changes?",
  },
  modalDescription2: {
    id: "hct-savings-target-settings.modal-description2",
    defaultMessage:
      "Saving this much is doable but means making substantial changes to how you normally heat your home. But we will help.\n\nWhether it’s adjustments to your schedule or slightly lowering the temperature, we’ll give you insightful tips to make the most impact.",
  },
  modalYesButton: { id: "hct-savings-target-settings.modal-yes-button", defaultMessage: "Yes" },
  modalCancelButton: { id: "hct-savings-target-settings.modal-cancel-button", defaultMessage: "Cancel" },
  modalOkButton: { id: "hct-savings-target-settings.modal-ok-button", defaultMessage: "OK" },
  a11yValueSelector: {
    id: "hct-savings-target-settings.a11y.value-selector",
    defaultMessage:
      "Savings target slider. Options are 0, 5, 10, 15 and 20 %. Currently selected {savingPercentage}%.",
  },
});
