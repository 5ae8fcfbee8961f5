/**
 * Turns a compact list of tutorial guides into the nested records of the guide table. Rows made
 * from short number ranges, for the first story and the later card picks, are spread into the list
 * between the handwritten ones. The export then walks the list in order, writes ids and triggers
 * as strings, and gives a guide one condition and as many numbered actions as it has steps.
 */
interface Guide {
  id: number;
  desc: string;
  /** The trigger that starts it. */
  when: number;
  /**
   * Passed on with its type unchanged, so 1 stays a number and '101' a string. A 0 or an empty
   * string counts as absent, and the condition then gets no `param`.
   */
  value?: number | string;
  steps?: number;
  /** Repeats whenever a task links to it. */
  task?: true;
  /** The pointing hand is rotated. */
  turned?: true;
}

const story = [1, 2, 3, 4, 5].map(
  (n): Guide => ({ id: 3000 + n, desc: `Story of the first login, part ${n}`, when: 3010 }),
);

/**
 * Gives ids 3006 to 3009. Pick 1 is guide 1003, and 3010 belongs to the second battle, so a
 * further pick here would clash with it.
 */
const picks = [2, 3, 4, 5].map(
  (n): Guide => ({ id: 3004 + n, desc: `Card pick ${n} of the first battle`, when: 2003, value: 1 }),
);

const guides: readonly Guide[] = [
  { id: 1001, desc: 'Welcome: start the first level', when: 2001 },
  { id: 1002, desc: 'The first monster', when: 2002, value: 1 },
  { id: 1003, desc: 'First card pick of the first battle', when: 2003, value: 1 },
  { id: 1004, desc: 'Upgrade the hat', when: 2004, value: '1', steps: 2 },
  { id: 1005, desc: 'Upgrade the arcane missiles', when: 2005, value: '101', steps: 2 },
  { id: 2001, desc: 'Task: enter a battle', when: 3001, task: true },
  { id: 2002, desc: 'Task: open a level chest', when: 3002, task: true },
  { id: 2003, desc: 'Task: sweep a level', when: 3003, task: true },
  { id: 2004, desc: 'Task: enter the castle', when: 3004, task: true, turned: true },
  { id: 2005, desc: 'Task: look at the equipment', when: 3005, task: true, turned: true },
  { id: 2006, desc: 'Task: enter the shop', when: 3006, task: true, turned: true },
  { id: 2007, desc: 'Task: enter the challenges', when: 3007, task: true, turned: true },
  { id: 2008, desc: 'Task: buy stamina', when: 3008, task: true },
  { id: 2009, desc: 'Task: collect the patrol', when: 3009, task: true },
  ...story,
  ...picks,
  { id: 3010, desc: 'First card pick of the second battle', when: 2003, value: 2 },
  { id: 4001, desc: 'The workshop', when: 3011, steps: 4, turned: true },
  { id: 4002, desc: 'Draw gems: in the shop', when: 3012, steps: 5, turned: true },
  { id: 40021, desc: 'Draw gems: the way to the shop', when: 3012, turned: true },
  { id: 4003, desc: 'Set a gem', when: 3013, steps: 5, turned: true },
  { id: 5001, desc: 'Wall devices in the first battle', when: 5001, value: 1 },
  { id: 5002, desc: 'After a lost battle: upgrade equipment', when: 5002, value: 1 },
  { id: 5003, desc: 'Team raid: the way there', when: 5003, value: 1, task: true, turned: true },
  { id: 5004, desc: 'Team raid: enter', when: 5004, value: 1 },
  { id: 5005, desc: 'Task: study the monsters of a level', when: 5005, task: true },
  { id: 5006, desc: 'Use the first wall device', when: 5006, task: true },
  { id: 5007, desc: 'Use another wall device', when: 5007, task: true },
];

/**
 * Guide 1004 becomes id '1004' with condition type '2004', `param` { value: '1' } and the actions
 * '1' and '2'. An unset flag leaves its key out instead of writing false.
 */
export default {
  guide: {
    index: guides.map(({ id, desc, when, value, steps = 1, task, turned }) => ({
      id: String(id),
      desc,
      ...(task && { type: 1 }),
      ...(turned && { rotation: true }),
      condition: [{ note: desc, type: String(when), ...(value && { param: { value } }) }],
      action: Array.from({ length: steps }, (_, i) => ({ note: desc, step: String(i + 1) })),
    })),
  },
};
