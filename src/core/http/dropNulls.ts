/** Removes null fields at any depth, for records whose optional fields have defaults. */
export function dropNulls<Answer>(answer: Answer): Answer {
  if (Array.isArray(answer)) return answer.map(dropNulls) as Answer;
  if (answer === null || typeof answer !== 'object') return answer;
  const fields = Object.entries(answer).filter(([, value]) => value !== null);
  return Object.fromEntries(fields.map(([name, value]) => [name, dropNulls(value)])) as Answer;
}
