// @ts-check
import { spawn } from 'node:child_process';
import os from 'node:os';
import { stripVTControlCharacters } from 'node:util';

/**
 * @typedef {object} Counts
 * @property {number} passed
 * @property {number} failed
 *
 * @typedef {object} Step
 * @property {string} name
 * @property {string} command
 * @property {Record<string, string>} [env]
 * @property {() => Counts} [counts] Reads the runner's own report. A step without tests counts as one.
 */

/** @param {Step} step @param {string} folder @returns {Promise<Counts>} */
function run(step, folder) {
  const started = Date.now();
  const child = spawn(step.command, {
    cwd: folder,
    env: { ...process.env, ...step.env },
    shell: true,
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  /** @type {Buffer[]} */
  const output = [];
  child.stdout.on('data', (part) => output.push(part));
  child.stderr.on('data', (part) => output.push(part));

  return new Promise((resolve) => {
    child.on('close', (code) => {
      const counts = step.counts ? readCounts(step.counts) : { passed: code === 0 ? 1 : 0, failed: 0 };
      // A step can fail without a failed test, for example after a type error or a crash.
      if (code !== 0 && counts.failed === 0) counts.failed = 1;
      const seconds = ((Date.now() - started) / 1000).toFixed(1).padStart(6);
      const tests = step.counts ? `  ${counts.passed} passed${counts.failed ? `, ${counts.failed} failed` : ''}` : '';
      console.log(`${counts.failed ? 'FAILED' : 'ok    '} ${step.name.padEnd(10)} ${seconds} s${tests}`);
      const text = stripVTControlCharacters(Buffer.concat(output).toString()).trim();
      if (counts.failed) console.log(`\n${text}\n`);
      else
        for (const note of text.match(/^Note: .*|^ +\d+ flaky\n.*/gm) ?? [])
          console.log(note.replace(/^(Note:)? */, '       '));
      resolve(counts);
    });
  });
}

/** @param {() => Counts} counts @returns {Counts} */
function readCounts(counts) {
  try {
    return counts();
  } catch {
    // Without a report, the tests were not started.
    return { passed: 0, failed: 1 };
  }
}

/** Runs the steps in parallel, as many as this machine can handle, and adds up their tests.
 * @param {Step[]} steps @param {string} folder @returns {Promise<Counts>} */
export async function runSteps(steps, folder) {
  const waiting = [...steps];
  const total = { passed: 0, failed: 0 };
  const worker = async () => {
    for (let step = waiting.shift(); step; step = waiting.shift()) {
      const { passed, failed } = await run(step, folder);
      total.passed += passed;
      total.failed += failed;
    }
  };
  // The first versions of Node 18 don't have `availableParallelism`.
  const cores = os.availableParallelism?.() ?? os.cpus().length;
  await Promise.all(Array.from({ length: Math.max(2, cores / 2) }, worker));
  return total;
}
