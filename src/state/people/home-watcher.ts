import { goOnWith } from "@/state/kept-work";
import { finishArrival } from "@/state/security/people-actions";
import { arrivals } from "./kept-arrival";

/** Whoever was on the way into a home isn't there yet, if the last session has ended too soon. */
export default [goOnWith(arrivals, finishArrival)];
