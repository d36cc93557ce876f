import { current, isDraft, type Draft } from "@reduxjs/toolkit";

/** A value of the state as it stands. Inside a reducer, reading hundreds of records through the draft is slow. */
export const plain = <Value>(value: Value): Value =>
  isDraft(value) ? current<Value>(value as Draft<Value>) : value;
