/*
 * Turns a Firestore collection into plain document data, sorted ascending, and delivers all of it
 * at each snapshot. Document ids are not passed on. The function that ends a subscription is the
 * one `onSnapshot` returns.
 */
import { collection, getFirestore, onSnapshot, orderBy, query } from "firebase/firestore";
import { firebaseApp } from "../firebase/firebaseApp";
import type { LiveCollections } from "./types";

export const firestore = getFirestore(firebaseApp);

export const firestoreCollections: LiveCollections = {
  subscribe: (wanted, reader) =>
    onSnapshot(
      query(collection(firestore, wanted.path), orderBy(wanted.orderBy, "asc")),
      ({ docs }) => reader.onSnapshot(docs.map((document) => document.data())),
      reader.onError,
    ),
};
