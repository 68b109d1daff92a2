/*
 * Serves the surveys and stores each account's responses and answers in two separate collections.
 * An answer names its response by id, and the two are joined only when a response is sent out, so
 * a response never holds a stale copy of its answers. A client creates a response first, then
 * posts answers that carry its id, and finally sets the completion date.
 */
import { counter } from '../accounts.ts';
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { Collection } from '../collection.ts';
import type { Fields, Id, Stored } from '../collection.ts';
import { ONBOARDING_SURVEY } from '../data/survey.ts';

const responsesOf = (account: Account): Collection => account.collection('survey-responses', undefined, counter());
const answersOf = (account: Account): Collection => account.collection('survey-answers', undefined, counter());

/** The onboarding survey and what each user answers. */
export function addRoutes({ app }: BackEnd): void {
  // One collection made with the routes serves all accounts; only responses and answers belong to
  // an account.
  const surveys = new Collection();
  surveys.add(ONBOARDING_SURVEY);

  const withAnswers = (account: Account, response: Stored): Fields => ({
    ...response,
    surveyanswers: answersOf(account)
      .list()
      .filter(answer => answer['survey_response_id'] === response.id),
  });

  app.get<{ Querystring: { since_date_timestamp?: string } }>('/api/v1/:user_pk/surveys', async ({ query }) =>
    surveys.list(query.since_date_timestamp),
  );
  app.get<{ Params: { survey_type: string } }>('/api/v1/:user_pk/surveys/:survey_type', async ({ account, params }) => {
    const survey = surveys.list().find(({ survey_type }) => survey_type === params.survey_type);
    // For an unknown type the survey's id is undefined, which no response created below carries,
    // so the result is an empty list and not a 404.
    return responsesOf(account)
      .list()
      .filter(({ survey_id }) => survey_id === survey?.id)
      .map(response => withAnswers(account, response));
  });

  // A response can only begin for a survey that exists; its null date marks it as not completed.
  app.post<{ Body: { survey_id: Id } }>('/api/v1/:user_pk/survey-responses', async ({ account, body }, reply) =>
    surveys.get(body.survey_id)
      ? withAnswers(account, responsesOf(account).add({ survey_id: body.survey_id, date_complete: null }))
      : reply.code(400).send({ survey_id: ['There is no such survey.'] }),
  );
  app.patch<{ Body: { id: Id; date_complete?: string } }>(
    '/api/v1/:user_pk/survey-responses',
    async ({ account, body: { id, date_complete } }, reply) => {
      const response = responsesOf(account).change(id, { date_complete });
      return response ? withAnswers(account, response) : reply.code(404).send({ detail: 'Not found.' });
    },
  );

  // The body is stored as it comes; its survey_response_id is what later places the answer in a
  // response.
  app.post<{ Body: Fields }>('/api/v1/:user_pk/survey-answers', async ({ account, body }) =>
    answersOf(account).add(body),
  );
  app.patch<{ Body: Fields & { id: Id } }>(
    '/api/v1/:user_pk/survey-answers',
    async ({ account, body }, reply) =>
      answersOf(account).change(body.id, body) ?? reply.code(404).send({ detail: 'Not found.' }),
  );
}
