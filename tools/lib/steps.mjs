// @ts-check
import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';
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
 * @property {() => Counts} [counts] Reads the runner's own report.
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
      const counts = readCounts(step);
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

/** @param {Step} step @returns {Counts} */
function readCounts(step) {
  try {
    return step.counts?.() ?? { passed: 0, failed: 0 };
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
  await Promise.all(Array.from({ length: Math.max(2, availableParallelism() / 2) }, worker));
  return total;
}
