import {
  EMPTY_SECTION_TYPE,
  GAP_MARKER_TYPE,
  type IndexPath,
  type LogItem,
  type LogSection,
  SECTION_HEADER_TYPE,
} from "@/state/camera-events/records";
import { indexPath } from "@/state/camera-events/sections";

// Every row of a camera's log has a height of its own kind, so that the place of each is known without drawing it.

export const SECTION_HEADER_HEIGHT = 52;
const EVENT_HEIGHT = 72;
const heights: Partial<Record<string, number>> = {
  [GAP_MARKER_TYPE]: 40,
  [EMPTY_SECTION_TYPE]: 74,
  [SECTION_HEADER_TYPE]: SECTION_HEADER_HEIGHT,
};
export const itemHeight = (type?: string) => heights[type ?? ""] ?? EVENT_HEIGHT;

const heightOf = (item: LogItem) => itemHeight("type" in item ? item.type : undefined);
const sumOf = (items: readonly LogItem[]) => items.reduce((sum, item) => sum + heightOf(item), 0);
/** With its header. */
export const sectionHeight = ({ data }: LogSection) => SECTION_HEADER_HEIGHT + sumOf(data);

/** The place of a row among all of them. Each day has a header, and a footer of no height. */
const indexPathToIndex = ({ sectionIndex, itemIndex }: IndexPath, sections: readonly LogSection[]) =>
  sections.slice(0, sectionIndex).reduce((sum, { data }) => sum + data.length + 2, itemIndex + 1);

function listItemLayout(sections: readonly LogSection[], flatIndex: number) {
  let offset = 0;
  let first = 0;
  for (const section of sections) {
    const { data } = section;
    const place = flatIndex - first;
    if (place === 0) return { length: SECTION_HEADER_HEIGHT, offset, index: flatIndex };
    if (place <= data.length) {
      const item = data[place - 1] as LogItem;
      const before = SECTION_HEADER_HEIGHT + sumOf(data.slice(0, place - 1));
      return { length: heightOf(item), offset: offset + before, index: flatIndex };
    }
    offset += sectionHeight(section);
    if (place === data.length + 1) return { length: 0, offset, index: flatIndex };
    first += data.length + 2;
  }
  return { length: 0, offset, index: flatIndex };
}

interface Anchored {
  sections: readonly LogSection[];
  /** Of the row that has to stay where it is. */
  firstIndexPathToMaintainOnPrepend: IndexPath | null;
}

/** How far rows that came in front have moved the anchor down. */
function contentOffsetAfterPrepend(previous: Anchored, next: Anchored): number | undefined {
  const path = previous.firstIndexPathToMaintainOnPrepend;
  const anchor = path && previous.sections[path.sectionIndex]?.data[path.itemIndex];
  const found = anchor && indexPath(anchor.key, next.sections);
  if (!found) return undefined;
  const before = indexPathToIndex(path, previous.sections);
  const after = indexPathToIndex(found, next.sections);
  if (after <= before) return undefined;
  const distance =
    listItemLayout(next.sections, after).offset - listItemLayout(previous.sections, before).offset;
  return distance > 0 ? distance : undefined;
}

export const Layout = { itemHeight, indexPathToIndex, listItemLayout, contentOffsetAfterPrepend };
