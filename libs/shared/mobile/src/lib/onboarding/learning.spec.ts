import { TestBed } from '@angular/core/testing';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Task } from '@marlo/core/classes/tasks/task';
import { OUTSIDE_SERVICES } from '@marlo/core/constants/outside-services';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { SupportChatService } from '@marlo/core/services/platform/support-chat.service';
import { dayjs } from '@marlo/core/utils/dates';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { MarloModalService } from '../services/marlo-modal.service';
import { LearningProgressChartComponent } from './learning-progress-chart/learning-progress-chart.component';
import { LearningTaskComponent } from './learning-task/learning-task.component';
import { LearningTaskPadModalComponent } from './learning-task-pad-modal/learning-task-pad-modal.component';
import { calculateDiffDays } from './learning-tasks-modal/learning-tasks-modal.component';

describe('a learning task’s link', () => {
  const HELP = 'https://help.test/articles/';

  it.each([
    ['https://a.test|en|https://b.test|es', HELP, { page: 'https://b.test' }],
    [`${HELP}42-first-steps`, HELP, { article: '42' }],
    [`${HELP}42`, HELP, { article: '42' }],
    [`${HELP}42-first-steps`, '', { page: `${HELP}42-first-steps` }],
  ])('%s, with articles at "%s", opens %o', (external_url, HELP_ARTICLES_URL, expected) => {
    const opened: object[] = [];
    TestBed.configureTestingModule({
      providers: [
        provideWholeStore(),
        { provide: MarloModalService, useValue: {} },
        { provide: OUTSIDE_SERVICES, useValue: { HELP_ARTICLES_URL } },
        { provide: OpenLinksService, useValue: { openLink: (page: string) => opened.push({ page }) } },
        { provide: SupportChatService, useValue: { displayArticle: (article: string) => opened.push({ article }) } },
      ],
    });
    const task = new Task({ id: 'a', external_url, external_url_title: 'view_article' });
    render(LearningTaskPadModalComponent, { task, marloUser: new MarloUser({ locale: 'es-MX' }) }).tap('Read article');
    expect(opened).toEqual([expected]);
  });
});

it('a learning task without title and icon has a name and a stand-in, and opens', () => {
  TestBed.configureTestingModule({
    providers: [provideWholeStore(), { provide: MarloModalService, useValue: {} }],
  });
  const task = new Task({ ...(JSON.parse('{ "id": "a", "title": null }') as Task), learning_milestone_task: true });
  for (const { all, texts } of [
    render(LearningTaskComponent, { task }),
    render(LearningProgressChartComponent, { tasks: [task] }),
  ]) {
    expect(texts('.title, .bubble')).toEqual(['Task']);
    expect(all('.learning-icon i')[0].className).toBe('icon-prospect');
  }
  expect(render(LearningTaskPadModalComponent, { task, marloUser: new MarloUser() }).texts('h1')).toContain('Task');
});

describe('the learning progress', () => {
  it.each([-1, 0, 1, 200])('counts %i days', days => {
    expect(calculateDiffDays(dayjs().add(days, 'day').startOf('day').format())).toBe(days);
    expect(calculateDiffDays(dayjs().add(days, 'day').format('YYYY-MM-DD'))).toBe(days);
  });

  it('names milestones in 20 letters, and ends once all is done', () => {
    const tasks = ['Twenty letters, just', 'Twenty-one letters, 1'].map(
      title => new Task({ id: title, title, learning_milestone_task: true }),
    );
    const chart = render(LearningProgressChartComponent, { tasks });
    expect(chart.texts('.bubble')).toEqual(['Twenty letters, just', 'Twenty-one letters, ...']);
    expect(chart.all('li:last-child.completed')).toHaveLength(0);

    chart.set({ tasks: tasks.map(task => new Task({ ...task, completed: true })) });
    expect(chart.all('li:last-child.completed')).toHaveLength(1);
  });
});
