import { LoadingData } from "@/components/loading/loading-data";

/** The wait as a modal of its own. Whoever has opened it takes it away. */
export const LoadingDataScreen = ({ hideMessage }: { hideMessage?: boolean }) => (
  <LoadingData hideMessage={hideMessage} />
);
