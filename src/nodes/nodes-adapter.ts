import { isDraft, original } from "@reduxjs/toolkit";
import { copyWithStructuralSharing } from "@reduxjs/toolkit/query";
import isEqual from "lodash/isEqual";
import { now } from "@/phone/clock";
import { corvelCamera, featureTypeOf } from "./features";
import { foreseeBoost } from "./heating/boost";
import { findById, findPlace } from "./lookups";
import { toMilliseconds } from "./readers";
import { type FeatureAttribute, type FeatureUpdate, type Node, protocolTypes } from "./types";

const { SYNTHETIC } = protocolTypes;

/** How long a requested value holds against reads that don't know it yet. */
const CONFIRMATION_TIME = 60_000;
/** How long the platform may take to learn what the hub has told the phone already. */
const PLATFORM_DELAY = 5000;

const isSame = (a: FeatureAttribute, b: FeatureAttribute) =>
  a.attribute === b.attribute && a.featureType === b.featureType;

const findSame = (node: Node | undefined, attribute: FeatureAttribute) =>
  node?.featureAttributes.find((other) => isSame(other, attribute));

/** Keeps the first, which is the newest, of the entries for each attribute. */
const uniqNodeFeatures = (attributes: readonly FeatureAttribute[]) =>
  attributes.filter(
    (attribute, place) => attributes.findIndex((other) => isSame(other, attribute)) === place,
  );

/** The node with newer values of some attributes. */
export const withAttributes = (node: Node, newer: readonly FeatureAttribute[]): Node => ({
  ...node,
  featureAttributes: uniqNodeFeatures([...newer, ...node.featureAttributes]),
});

/** Some updates name their feature only. */
const toAttribute = (update: FeatureUpdate): FeatureAttribute => ({
  ...update,
  featureType: update.featureType ?? featureTypeOf(update.featureName) ?? "",
});

/** What the updates ask for, and what the home will make of it. */
export const requestedAttributes = (node: Node, updates: readonly FeatureUpdate[]): FeatureAttribute[] =>
  [...updates, ...foreseeBoost(node, updates)].map(toAttribute);

/** The node as it is once the home has done what it is asked for. */
export function optimisticallyUpdateNodeState(
  node: Node,
  updates: readonly FeatureUpdate[],
  requestId: string,
) {
  const requested = requestedAttributes(node, updates).map((attribute): FeatureAttribute => {
    const held = findSame(node, attribute);
    const reported = held?.request && !held.request.isTaken ? held.request.reported : held;
    return { ...attribute, request: { id: requestId, at: now(), reported } };
  });
  return withAttributes(node, requested);
}

/** Takes the values of a failed request back, where nothing newer has come. */
export const undoRequest = (node: Node, requestId: string): Node => ({
  ...node,
  featureAttributes: node.featureAttributes.flatMap((attribute) =>
    attribute.request?.id === requestId ? (attribute.request.reported ?? []) : attribute,
  ),
});

/** What the home itself has told last. */
export const lastReport = (attribute?: FeatureAttribute): FeatureAttribute | undefined =>
  attribute?.request ? lastReport(attribute.request.reported) : attribute;

/** Notes that the home has accepted a request: if a later one for the same attributes fails, its values show again. */
export const confirmRequest = (node: Node, updates: readonly FeatureUpdate[], requestId: string): Node => ({
  ...node,
  featureAttributes: node.featureAttributes.map((attribute) => {
    const { request } = attribute;
    if (request?.id === requestId) {
      const taken = { ...request, at: now(), isTaken: true, reported: lastReport(attribute) };
      return { ...attribute, request: taken };
    }
    const taken = request && updates.map(toAttribute).find((update) => isSame(update, attribute));
    if (!taken) return attribute;
    const accepted = {
      ...taken,
      request: { id: requestId, at: now(), isTaken: true, reported: lastReport(attribute) },
    };
    return { ...attribute, request: { ...request, reported: accepted } };
  }),
});

/** What shows of that which an update changes. */
export const shownValue = (node: Node, update: FeatureUpdate): unknown =>
  findSame(node, toAttribute(update))?.value;

/** What the home holds or has accepted of that which an update changes: not what it is still asked for. */
export function presentValue(node: Node, update: FeatureUpdate): unknown {
  const held = findSame(node, toAttribute(update));
  return (held?.request && !held.request.isTaken ? held.request.reported : held)?.value;
}

/** Whether the home hasn't answered yet what it is asked for of it. */
export function isUnderWay(node: Node, update: FeatureUpdate): boolean {
  const request = findSame(node, toAttribute(update))?.request;
  return request !== undefined && !request.isTaken;
}

/** What the home itself has told last of it. */
export const reportedValue = (node: Node, update: FeatureUpdate): unknown =>
  lastReport(findSame(node, toAttribute(update)))?.value;

/** Shows other values for a request that is under way. */
export const reviseRequest = (node: Node, updates: readonly FeatureUpdate[], requestId: string): Node => ({
  ...node,
  featureAttributes: node.featureAttributes.map((attribute) => {
    const isOwn = attribute.request?.id === requestId;
    const update = isOwn && updates.map(toAttribute).find((other) => isSame(other, attribute));
    return update ? { ...attribute, value: update.value } : attribute;
  }),
});

/** A home that was left in the middle of a request tells by the next read what has become of it. */
export function forgetRequests(node: Node): Node {
  const { featureAttributes } = node;
  if (!featureAttributes.some(({ request }) => request)) return node;
  return { ...node, featureAttributes: featureAttributes.map(({ request: _, ...attribute }) => attribute) };
}

const timeOf = (attribute?: FeatureAttribute) => toMilliseconds(attribute?.timestamp ?? 0);

/** When the home says that this has last changed. */
export const reportedAt = (node: Node, update: FeatureUpdate): number =>
  timeOf(lastReport(findSame(node, toAttribute(update))));

const isAwaited = ({ request }: FeatureAttribute) =>
  request !== undefined && Math.abs(now() - request.at) < CONFIRMATION_TIME;

/** Whether a value may have come too late for a read that began at the given time. */
const hasJustArrived = ({ arrivedAt = 0, isReplaceable }: FeatureAttribute, readAt: number) =>
  !isReplaceable && arrivedAt > readAt - PLATFORM_DELAY;

/** Whether a read that began at the given time knows all that is known here of a node. */
export const isAtRest = ({ featureAttributes }: Node, readAt: number) =>
  !featureAttributes.some((attribute) => isAwaited(attribute) || hasJustArrived(attribute, readAt));

/** When the home has last accepted a request, whatever it is asked for since. */
const acceptedAt = ({ request }: FeatureAttribute): number => {
  if (request?.isTaken) return request.at;
  return request?.reported ? acceptedAt(request.reported) : Number.NEGATIVE_INFINITY;
};

/**
 * Whether a read has missed a change that is known here. The clock in a home can go back, so its times only order what
 * has come at about the same time.
 */
function isOldRead(read: FeatureAttribute, held: FeatureAttribute, readAt: number): boolean {
  // What the read knows, too, stays with the time of its arrival, as an older read may still be on its way.
  if (!held.request) return hasJustArrived(held, readAt) && timeOf(read) <= timeOf(held);
  if (!isAwaited(held)) return false;
  return readAt <= acceptedAt(held) || timeOf(read) <= timeOf(lastReport(held));
}

/** How late a slow hub may report. */
const LONGEST_DELAY = 60_000;

/**
 * Whether a report has come only after a read that knew what came of it. The channel itself keeps the order. A clock
 * that has gone back was ahead, or is behind by more.
 */
function isOldReport(reported: FeatureAttribute, held: FeatureAttribute): boolean {
  const known = lastReport(held);
  const [time, timeOfRead] = [timeOf(reported), timeOf(known)];
  const isLate = now() - LONGEST_DELAY < time && time < timeOfRead && timeOfRead <= now();
  return isLate && known?.arrivedAt === undefined;
}

interface Origin {
  /** When the read began that tells it. All else is a report that has come by itself. */
  readAt?: number;
  /** It is the outcome of an earlier request, though the home has accepted the later one by now. */
  isLate?: boolean;
}

/**
 * What an attribute becomes by a newer report. While a request is on its way, that may be the outcome of an earlier one:
 * the wanted value keeps showing, and the reported one holds again should the request fail.
 */
function follow(
  held: FeatureAttribute | undefined,
  reported: FeatureAttribute,
  { readAt, isLate }: Origin = {},
): FeatureAttribute {
  const isOld =
    held && (readAt === undefined ? isOldReport(reported, held) : isOldRead(reported, held, readAt));
  if (isOld) return held;
  if (!held?.request || !isAwaited(held) || (held.request.isTaken && !isLate)) return reported;
  return { ...held, request: { ...held.request, reported } };
}

/**
 * The node with what the home reports, in the order in which it does. A whole state counts as a read that began when it was
 * asked for: it may come later than what has changed since.
 */
export const withReports = (
  node: Node,
  reports: readonly FeatureAttribute[],
  isLate: (report: FeatureAttribute) => boolean = () => false,
  readAt?: number,
): Node =>
  withAttributes(
    node,
    reports.map((reported) =>
      follow(findSame(node, reported), reported, { readAt, isLate: isLate(reported) }),
    ),
  );

/** The platform doesn't know a camera's settings, so no read of its nodes tells them. */
const isFromElsewhere = ({ featureType }: FeatureAttribute) => featureType === corvelCamera.featureType;

function mergeRead(read: Node, held: Node | undefined, readAt: number): Node {
  const featureAttributes = read.featureAttributes.map((attribute) =>
    follow(findSame(held, attribute), attribute, { readAt }),
  );
  // A requested value that the home has never held can't be part of a read yet.
  const isMissing = (attribute: FeatureAttribute) =>
    (isAwaited(attribute) || isFromElsewhere(attribute)) && !findSame(read, attribute);
  return {
    ...read,
    featureAttributes: [...(held?.featureAttributes.filter(isMissing) ?? []), ...featureAttributes],
  };
}

/**
 * Takes over values that nobody else tells, as they were read by themselves. A read that began before the home accepted a
 * request doesn't know of it yet.
 */
export function joinRead(node: Node, read: readonly FeatureUpdate[], readAt: number): Node {
  const news = read.map(toAttribute).flatMap((value): FeatureAttribute[] => {
    const held = findSame(node, value);
    const isKnown = held && !held.request && isEqual(held.value, value.value);
    const isOld = held && readAt <= acceptedAt(held);
    return isKnown || isOld ? [] : [follow(held, value)];
  });
  return news.length > 0 ? withAttributes(node, news) : node;
}

/**
 * Takes over what was read in the form that tells no times. What the home has reported since the read began is newer,
 * and what it is asked for is still on its way.
 */
export function joinValues(node: Node, values: readonly FeatureAttribute[], readAt: number): Node {
  const newer = values.flatMap((value): FeatureAttribute[] => {
    const held = findSame(node, value);
    const isKept =
      held && (isEqual(held.value, value.value) || isAwaited(held) || hasJustArrived(held, readAt));
    return isKept ? [] : [{ ...value, timestamp: readAt, arrivedAt: readAt }];
  });
  return newer.length > 0 ? withAttributes(node, newer) : node;
}

/** Some nodes come without a class or without values. */
function complete(node: Partial<Node> & Pick<Node, "id">): Node {
  const nodeType = node.nodeType ?? "";
  const protocol = nodeType.includes("synthetic") ? { protocol: SYNTHETIC } : undefined;
  return { ...node, ...protocol, nodeType, featureAttributes: node.featureAttributes ?? [] };
}

/** The list that a draft was made of. A reducer may have made the draft of another one. */
const unwrap = (nodes: Node[]): Node[] => (isDraft(nodes) ? unwrap(original(nodes) as Node[]) : nodes);

/**
 * A home's nodes are kept as a list in the order of their creation. A record by id would have to be copied as a
 * whole for each change, which takes long in a large home.
 */
export const nodesAdapter = {
  setAll: (nodes: readonly Node[]) =>
    nodes.map(complete).sort((a, b) => (a.createdOn ?? 0) - (b.createdOn ?? 0)),

  /**
   * Takes a read over that began at the given time, but turns nothing back that has changed since. What is as before
   * stays the same object.
   */
  merge(draft: Node[], read: readonly Node[], readAt = now()): Node[] {
    const held = unwrap(draft);
    return copyWithStructuralSharing(
      held,
      read.map((node) => mergeRead(node, findById(node.id, held), readAt)),
    );
  },

  /** Lets the next read replace every value, however new it is. Until then it shows with its time. */
  letReplace: (draft: Node[]): Node[] =>
    unwrap(draft).map((node) => ({
      ...node,
      featureAttributes: node.featureAttributes.map((attribute) => ({ ...attribute, isReplaceable: true })),
    })),

  updateMany(draft: Node[], ids: readonly string[], change: (node: Node) => Node): void {
    const nodes = unwrap(draft);
    for (const id of ids) {
      const place = findPlace(id, nodes);
      const node = place === undefined ? undefined : nodes[place];
      if (place !== undefined && node) draft[place] = change(node);
    }
  },
};
