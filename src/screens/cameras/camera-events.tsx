import { type ComponentProps, useMemo, useState } from "react";
import { CameraEventLog } from "@/parts/camera-events/camera-event-log";
import type { CameraCellProps, EventItem } from "@/parts/camera-events/camera-log";
import { EventOptions } from "@/parts/camera-events/event-options";

/** What a camera has noticed, with all that can be done about it. It fills what its page leaves free. */
export function CameraEvents(props: Omit<ComponentProps<typeof CameraEventLog>, "additionalCellProps">) {
  const [item, setItem] = useState<EventItem>();
  const [isOpen, setIsOpen] = useState(false);
  const cellProps = useMemo(
    (): CameraCellProps => ({
      optionsHandler(chosen) {
        setItem(chosen);
        setIsOpen(true);
      },
    }),
    [],
  );
  return (
    <>
      <CameraEventLog {...props} additionalCellProps={cellProps} />
      <EventOptions isOpen={isOpen} item={item} close={() => setIsOpen(false)} />
    </>
  );
}
