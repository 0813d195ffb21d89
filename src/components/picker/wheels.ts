import { createContext } from "react";

/** Has each wheel of a modal take what stands in its middle. */
export const Wheels = createContext<Set<() => void> | undefined>(undefined);
