import "@/features";
import "@/icons/all-glyphs";
import "@/languages/languages";
import "fake-indexeddb/auto";
import { cleanup } from "@testing-library/react";
import { afterEach } from "vitest";

afterEach(cleanup);
