import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { KEYLINE_ENUM } from "@/components/base-cell/base-cell";
import { ThumbnailSetTitleSubIcon } from "@/components/base-cell/text-layouts";
import { fetchAlarm } from "@/state/security/actions";
import { getNotifiedPeople } from "@/state/security/report-selectors";
import { useStored } from "@/state/use-stored";
import { messages } from "./messages";

/** Whom an alarm was told to. There is nothing to see as long as nobody knows. */
export function NotifiedPeople({ securityCycleId }: { securityCycleId: string }) {
  const dispatch = useDispatch();
  const people = useStored(getNotifiedPeople, { securityCycleId }) ?? [];
  useEffect(() => {
    if (securityCycleId) dispatch(fetchAlarm(securityCycleId));
  }, [dispatch, securityCycleId]);
  if (people.length === 0) return null;
  return (
    <ThumbnailSetTitleSubIcon
      profiles={people.map(({ name, profileUrl }) => ({ name, imageUrl: profileUrl }))}
      title={messages.notifiedTitle}
      subtitle={people.map(({ name }) => name).join(", ")}
      keyline={KEYLINE_ENUM.BLANK}
    />
  );
}
