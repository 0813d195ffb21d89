import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";
import { getDeviceLocale } from "@/texts/locale";
import { getStoredTemplates } from "./editor-selectors";
import { createActionEvent, inGroups } from "./form-event";
import type { ActionTemplate, EventGroup, NormalisedTemplate, TemplateEvent } from "./form-types";

/** The key under which a template has its texts for the user: "en-GB". */
export const getLocaleKey = () => getDeviceLocale().replace(/-(\w+)$/, (country) => country.toUpperCase());

/** The texts in the user's language, else those that the template has for everybody. */
export function localeMetaFromTemplate({ meta }: ActionTemplate, locale: string) {
  const entries = Object.entries(meta).flatMap(([key, texts]) =>
    "name" in texts ? [{ key, ...texts }] : [],
  );
  const texts = entries.find(({ key }) => key === locale) ?? entries.find((entry) => entry.default);
  return { name: texts?.name ?? "", description: texts?.description ?? "" };
}

/** An event of a template that is shown. */
export const transformEvent = createActionEvent;

export const byGroup = <Event extends { group: EventGroup }>(events: readonly Event[]) =>
  inGroups((group) => events.filter((event) => event.group === group));

/** Only these are part of a new automation. The others can be added. */
export const isOfNewForm = ({ required, default: isDefault }: TemplateEvent) =>
  Boolean(required || isDefault);

export const normaliseTemplate = (template: ActionTemplate, locale: string): NormalisedTemplate => ({
  id: template.id,
  ...localeMetaFromTemplate(template, locale),
  tags: template.meta.tags,
  incompatible: template.incompatible ?? [],
  ...byGroup(template.events.filter(isOfNewForm).map(transformEvent)),
});

const NO_TEMPLATES: ActionTemplate[] = [];

export const getNormalisedTemplates = createSelector(
  [(state: RootState) => getStoredTemplates(state) ?? NO_TEMPLATES],
  (templates) => templates.map((template) => normaliseTemplate(template, getLocaleKey())),
);

export const findTemplate = (state: RootState, templateId: string) =>
  getStoredTemplates(state)?.find(({ id }) => id === templateId);

/** What a template offers for a group. */
export const eventsByGroup = (
  state: RootState,
  { group, templateId }: { group: EventGroup; templateId: string },
): readonly TemplateEvent[] =>
  findTemplate(state, templateId)?.events.filter((event) => event.group === group) ?? [];
