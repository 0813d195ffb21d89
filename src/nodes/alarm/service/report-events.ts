import type { WireCameraEvent } from "@/api/camera-events";
import { findById } from "../../lookups";
import { deviceManagementReaders } from "../../readers";
import type { Node } from "../../types";
import type { AlarmEvent } from "../alarm-event";
import { getCamerasFromEvents, getRecordedTime, isCameraEvent, type ReportCamera } from "../report";
import type { AlarmReport } from "../security-state";
import { getCamerasEvents } from "./camera-client";
import { logError } from "./masked-fields";

const SECOND = 1000;
const PAGE = 100;

/** Nodes that were read over HTTP may tell their names by themselves. */
type NamedNode = Node & { name?: string };

interface Configuration {
  token: string;
  corvelCameraEventsUrl: string;
  cameras: readonly ReportCamera[];
  nodes: readonly NamedNode[];
}

export const eventFormatter =
  ({ cameras, nodes }: Pick<Configuration, "cameras" | "nodes">) =>
  (event: WireCameraEvent) => {
    const camera = cameras.find(({ hardwareIdentifier }) => hardwareIdentifier === event.cameraId);
    const node: NamedNode | undefined = camera && findById(camera.productId, nodes);
    const name = node?.name ?? deviceManagementReaders.deviceName(node?.featureAttributes) ?? camera?.name;
    const { name: _, ...fields } = event;
    return {
      ...fields,
      ...(camera && {
        productId: camera.productId,
        hardwareIdentifier: camera.hardwareIdentifier,
        name,
      }),
      timestamp: (event.startTimestamp ?? 0) * SECOND,
    };
  };
type FormattedEvent = ReturnType<ReturnType<typeof eventFormatter>>;

/** Reads page after page. One that can't be read ends it, and what came before stays. */
export async function readReportCameraEvents(
  start: number,
  end: number | undefined,
  configuration: Configuration,
  exclude?: string,
  limit = PAGE,
): Promise<FormattedEvent[]> {
  const { token, corvelCameraEventsUrl, cameras } = configuration;
  const serials = cameras.map(({ hardwareIdentifier }) => hardwareIdentifier);
  const known = new Map<string, FormattedEvent>();
  const format = eventFormatter(configuration);
  for (let [until, excluded] = [end, exclude]; ; ) {
    try {
      const { from, to } = getRecordedTime({ start, end: until });
      const exclusions = excluded ? [excluded] : undefined;
      const page = await getCamerasEvents(corvelCameraEventsUrl, token, serials, from, to, limit, exclusions);
      const before = known.size;
      for (const event of page.events) known.set(event.eventId, format(event));
      const last = page.events.at(-1);
      // A page that brings nothing new would be asked for without end.
      if (!page.hasMore || !last || known.size === before) break;
      until = (last.startTimestamp ?? 0) * SECOND;
      excluded = last.eventId;
    } catch (error) {
      logError("Camera Event API Error", error);
      break;
    }
  }
  return [...known.values()];
}

interface MergeRequest extends Omit<Configuration, "cameras"> {
  event: AlarmReport;
}

/** All that has happened during an alarm, with what its cameras have recorded, the newest first. */
export async function addCameraEventsToReport({ event, ...configuration }: MergeRequest) {
  const withoutType = ({ nodeType: _, ...rest }: AlarmEvent) => rest;
  const cameras = getCamerasFromEvents(event.events);
  if (cameras.length === 0) return event.events.map(withoutType);
  const recorded = await readReportCameraEvents(event.start, event.end, { ...configuration, cameras });
  const others = event.events.filter((other) => !isCameraEvent(other)).map(withoutType);
  return [...others, ...recorded].sort((a, b) => b.timestamp - a.timestamp);
}
