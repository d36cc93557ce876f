// The preset keeps files in memory, but makes up what it downloads, and Node's requests know no part that only gives
// its bytes. With these two, a picture travels from the backend through a phone's files and back.
import { File } from "expo-file-system";
import { nodeNetwork } from "./network";

type Part = string | Blob | { name: string; type: string; bytes: () => Promise<Uint8Array<ArrayBuffer>> };

jest.spyOn(File, "downloadFileAsync").mockImplementation(async (address, target) => {
  const file = new File(target.uri);
  file.write(new Uint8Array(await (await fetch(address)).arrayBuffer()));
  return file;
});

class PhoneForm extends nodeNetwork.FormData {
  readonly files: [field: string, part: Exclude<Part, string | Blob>][] = [];

  override append(field: string, part: Part) {
    if (typeof part === "string" || part instanceof nodeNetwork.Blob) super.append(field, part);
    else this.files.push([field, part]);
  }
}

const phoneFetch: typeof fetch = async (address, request) => {
  const form = request?.body;
  if (form instanceof PhoneForm)
    for (const [field, { name, type, bytes }] of form.files.splice(0))
      form.append(field, new nodeNetwork.File([await bytes()], name, { type }));
  return nodeNetwork.fetch(address, request);
};

export const phoneNetwork = { ...nodeNetwork, FormData: PhoneForm, fetch: phoneFetch };
