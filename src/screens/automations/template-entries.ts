import { createSelector } from "@reduxjs/toolkit";
import { templateCategories } from "@/nodes/automations/kinds";
import { type CurrentFilter, filtersType } from "@/parts/automations/filters";
import { getFilterDevicesList } from "@/state/automations/choice-lists";
import { getAttributeDefinition, PRODUCT_GROUP_DEFINITION } from "@/state/automations/definitions";
import type {
  EventDefinition,
  EventGroup,
  EventGroups,
  FormEvent,
  NormalisedTemplate,
  SettingValues,
} from "@/state/automations/form-types";
import { byGroup, getNormalisedTemplates } from "@/state/automations/templates";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { getProductTypesUserOwns } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

/** What an event of a template is about. */
export interface EntryEvent extends EventDefinition {
  group: EventGroup;
  required?: boolean;
  /** What the template suggests for its settings. */
  suggested?: SettingValues;
}

/** A template as it is listed. */
export interface TemplateEntry
  extends EventGroups<EntryEvent>,
    Pick<NormalisedTemplate, "id" | "name" | "description" | "incompatible"> {}

export const getDeviceFilters = createSelector(
  [getIconLocaleSuffix, getProductTypesUserOwns],
  getFilterDevicesList,
);

interface Tagged {
  id: string;
  tagsAssociated: readonly string[];
}

/** The tags of which a template must have one; nothing when all templates pass. */
function getTags(
  { name, selectedItem }: CurrentFilter,
  deviceFilters: readonly Tagged[],
): readonly string[] | undefined {
  const tagsOf = (list: readonly Tagged[]) => list.find(({ id }) => id === selectedItem)?.tagsAssociated;
  switch (name) {
    case filtersType.SHOW_ALL:
      return undefined;
    case filtersType.BUILD_YOUR_OWN:
      return ["canvas"];
    case filtersType.WELCOME_HOME:
      return ["WelcomeHomeUK", "WelcomeHomeUS"];
    case filtersType.BY_DEVICE:
      return tagsOf(deviceFilters);
    case filtersType.BY_CATEGORY:
      return tagsOf(templateCategories);
    default:
      return [];
  }
}

const toEntryEvents = (events: readonly FormEvent[], region: string): EntryEvent[] =>
  events.flatMap(({ group, type, required, settings: suggested }) => {
    const definition = getAttributeDefinition(type, region);
    return definition && definition.type !== PRODUCT_GROUP_DEFINITION
      ? [{ group, required, suggested, ...definition }]
      : [];
  });

/** The templates that the filter lets pass, in the platform's order. */
export const getTemplateEntries = createSelector(
  [
    getNormalisedTemplates,
    getDeviceFilters,
    getIconLocaleSuffix,
    (_: RootState, filter: CurrentFilter) => filter,
  ],
  (templates, deviceFilters, region, filter): TemplateEntry[] => {
    const wanted = getTags(filter, deviceFilters);
    return templates
      .filter(({ tags }) => !wanted || tags.some((tag) => wanted.includes(tag)))
      .map(({ id, name, description, incompatible, ...groups }) => {
        const events = [...groups.when, ...groups.while, ...groups.then];
        return { id, name, description, incompatible, ...byGroup(toEntryEvents(events, region)) };
      });
  },
);
