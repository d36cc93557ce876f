// A browser has no address book; this one stands in for the phone's.
import { Hono } from "hono";
import type { BackendEnv } from "../http";

/**
 * Serves a fixed list of invented contacts, the same for every request.
 */
export const contactRoutes = new Hono<BackendEnv>();

/**
 * The ids count from 1 in list order, so an entry inserted in the middle shifts those after it.
 * Some entries lack numbers, some emails, and the last has neither; missing ones are empty lists,
 * not absent fields.
 */
const contacts = [
  { name: "Ana Horvat", phoneNumbers: ["+385 91 555 0134"], emails: ["ana.horvat@example.com"] },
  { name: "Ben Achterberg", phoneNumbers: ["+31 6 5550 0172"], emails: [] },
  { name: "Chidi Nwosu", phoneNumbers: [], emails: ["chidi.nwosu@example.com"] },
  { name: "Dora Szabó", phoneNumbers: ["+36 30 555 0119", "+36 1 555 0120"], emails: ["dora@example.com"] },
  { name: "Emil Lindgren", phoneNumbers: ["+46 70 555 01 63"], emails: ["emil.lindgren@example.com"] },
  { name: "Farah Haddad", phoneNumbers: ["+961 3 555 014"], emails: [] },
  { name: "Gus", phoneNumbers: [], emails: [] },
].map((contact, index) => ({ id: `contact_${index + 1}`, ...contact }));

contactRoutes.get("/live/contacts", (c) => c.json({ contacts }));
