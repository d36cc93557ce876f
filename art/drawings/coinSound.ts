// A few coins that fall on one another, as a WAV file: mono, 16 bits.

const RATE = 22050;
const SECONDS = 0.9;

/** Each coin: when it lands, its lowest tone and how loud it is. */
const coins = [
  [0, 1976, 0.8],
  [0.07, 2637, 1],
  [0.17, 2349, 0.5],
  [0.24, 3136, 0.6],
  [0.29, 2637, 0.3],
] as const;

/** A metal disc rings in overtones that are no whole multiples; the higher ones die first. */
const overtones = [1, 1.73, 2.33, 3.1];

function ring(time: number, pitch: number) {
  if (time < 0) return 0;
  const attack = Math.min(1, time / 0.001);
  const tones = overtones.map(
    (ratio) => (Math.sin(2 * Math.PI * pitch * ratio * time) * Math.exp(-9 * ratio * time)) / ratio ** 1.5,
  );
  return attack * tones.reduce((sum, tone) => sum + tone);
}

export function coinSound(): Buffer {
  const samples = Array.from({ length: RATE * SECONDS }, (_, index) =>
    coins.reduce((sum, [start, pitch, loudness]) => sum + loudness * ring(index / RATE - start, pitch), 0),
  );
  const gain = (0.7 * 0x7fff) / Math.max(...samples.map(Math.abs));

  const file = Buffer.alloc(44 + samples.length * 2);
  file.write("RIFF", 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write("WAVEfmt ", 8);
  file.writeUInt32LE(16, 16); // Length of the format record
  file.writeUInt16LE(1, 20); // Plain samples
  file.writeUInt16LE(1, 22); // Channels
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28); // Bytes a second
  file.writeUInt16LE(2, 32); // Bytes a sample
  file.writeUInt16LE(16, 34); // Bits a sample
  file.write("data", 36);
  file.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((sample, index) => file.writeInt16LE(Math.round(sample * gain), 44 + index * 2));
  return file;
}
