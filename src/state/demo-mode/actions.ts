import { createAction } from "@reduxjs/toolkit";

/** Lets a visitor try the app in a sample home. */
export const startDemoMode = createAction("corvel/demo-mode/START_DEMO_MODE");
export const endDemoMode = createAction("corvel/demo-mode/END_DEMO_MODE");
