/*
 * Shows two parts that fold independently: how the read of the nodes stands, open at first, and
 * the nodes themselves, closed at first. A closed part is not mounted, so whatever was opened
 * inside the list of nodes is forgotten when that part closes.
 */
import { DateTime } from "luxon";
import { useState } from "react";
import { Spacer } from "@/components/screen/spacer";
import { formatDayTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { channelMessages as messages } from "./messages";
import { DetailRow, TitleRowExpander } from "./rows";
import { useNodesQuery } from "./use-nodes-query";
import { WebsocketProducts } from "./websocket-products";

/** What the app holds of the home's nodes, and since when. */
function NodesStatus() {
  const { count, isLoading, isError, loadedAt } = useNodesQuery();
  // The entries are not exclusive: an error can stand beside the time of an earlier read that
  // worked, hence the two lines. Loading and a time never meet, because useNodesQuery reports
  // loading only while there is no time yet. False and undefined entries are dropped before
  // joining, so with nothing to report the row is empty.
  const status = [
    isLoading && formatMessage(messages.loading),
    isError && formatMessage(messages.loadingError),
    loadedAt && formatDayTime(DateTime.fromMillis(loadedAt)),
  ];
  return (
    <>
      <DetailRow label="Nodes">{count}</DetailRow>
      <DetailRow label="Status" lines={2}>
        {status.filter(Boolean).join(" ")}
      </DetailRow>
    </>
  );
}

export function WebsocketDebug() {
  const [isStatusOpen, setStatusOpen] = useState(true);
  const [areNodesOpen, setNodesOpen] = useState(false);
  return (
    <>
      <TitleRowExpander
        label="Nodes"
        isPrimary={false}
        active={isStatusOpen}
        iconType={isStatusOpen ? "ARROW_UP" : "ARROW_DOWN"}
        onPress={() => setStatusOpen(!isStatusOpen)}
      />
      {isStatusOpen && (
        <>
          <NodesStatus />
          <Spacer size={6} />
        </>
      )}
      <TitleRowExpander
        label="Node Status"
        isPrimary={false}
        active={areNodesOpen}
        iconType={areNodesOpen ? "ARROW_UP" : "ARROW_DOWN"}
        onPress={() => setNodesOpen(!areNodesOpen)}
      />
      {areNodesOpen && <WebsocketProducts />}
    </>
  );
}
