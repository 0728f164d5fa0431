import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { announceRedDots } from '../../core/user/redDots';
import type { Label, Node, RichText } from '../../engine';
import type { LeftItemFlag } from '../../shell/lists/CommonLeftItem';
import type { LeftList } from '../../shell/lists/LeftList';
import { loadContent, loadPage } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import { type Activity, ActivityType, readActivities } from './ActCenterInfo';
import { ActivityPanel } from './ActivityPanel';

export interface ActCenterParts {
  tabs: LeftList;
  /** The panels' place. */
  panels: Node;
  textTitle: Label;
  richText: RichText;
  notActHint: Node;
  /** For the list, and for the page beside it. */
  miniLoading: Node;
  pageLoading: Node;
}

/** An activity may have two entries: its panel, and a picture that tells of it. */
const pageOf = ({ activityId, type, name }: Activity): string => `${activityId}/${type}/${name}`;

const FLAGS: Record<number, LeftItemFlag | undefined> = { 1: 'new', 2: 'hot' };

/** What goes on at present: a tab for each activity, at its side a text, a picture or a panel of its own. */
export class ActCenterView extends WindowView {
  private actCenterData: Activity[] = [];
  /** The page that is looked at. */
  private current?: string;
  /** Panels that have been looked at, by their page. */
  private readonly panels = new Map<string, Node>();

  constructor(private readonly parts: ActCenterParts) {
    super();
  }

  override onLoad(): void {
    this.showText(undefined);
    this.parts.notActHint.active = false;
    hear(this, {
      [DataBeanEvent.EVT_ACTIVITY_CENTER_RED_DOT]: ({ activityId }) => this.updateActivityReddot(activityId),
      [LobbyBeanEvent.EVT_CLOSE_ACTIVITY_VIEW]: () => this.close(),
    });
    loadContent(this.parts.miniLoading, (show) => readActivities(show(({ info }) => this.setActCenterData(info))));
  }

  onLeftButtonClicked(index: number): void {
    const activity = this.actCenterData[index];
    if (!activity) return;
    this.current = pageOf(activity);
    this.parts.tabs.select(index);
    this.switchRightPanel(activity);
    if (activity.redDot) g.actCenterInfo.setRead(activity);
  }

  private setActCenterData(activities: readonly Activity[]): void {
    this.actCenterData = activities.filter((activity) => g.actCenterInfo.isSupported(activity));
    this.forgetPanels();
    this.showText(undefined);
    this.parts.notActHint.active = activities.length === 0;
    this.parts.tabs.show(
      this.actCenterData.map(({ name, redDot, iconType }) => ({ name, redDot, flag: FLAGS[iconType] })),
    );
    // older apps don't know every activity, but something waits there all the same
    if (activities.length > 0) this.tellLobby(activities);
    const chosen = this.actCenterData.findIndex((activity) => pageOf(activity) === this.current);
    this.onLeftButtonClicked(Math.max(0, chosen));
  }

  /** An activity that is over would say so whenever its panel is read anew. */
  private forgetPanels(): void {
    for (const [page, panel] of this.panels) {
      if (this.actCenterData.some((activity) => pageOf(activity) === page)) continue;
      panel.destroy();
      this.panels.delete(page);
    }
  }

  private switchRightPanel(activity: Activity): void {
    const page = pageOf(activity);
    for (const [each, panel] of this.panels) panel.active = each === page;
    const isText = activity.type === ActivityType.TEXT;
    this.showText(isText ? activity : undefined);
    const isThere = isText || this.panels.has(page);
    const path = isThere ? undefined : `prefabs/${g.actCenterInfo.panelOf(activity)}`;
    loadPage(this.parts.pageLoading, page, path, (panel) => this.addPanel(panel, activity));
  }

  private addPanel(node: Node, activity: Activity): void {
    this.panels.set(pageOf(activity), node);
    this.parts.panels.addChild(node);
    const panel = node.component(ActivityPanel);
    panel.loadData(() => panel.setData(activity));
  }

  private showText(activity: Activity | undefined): void {
    const { textTitle, richText } = this.parts;
    textTitle.text = activity?.title ?? '';
    richText.text = activity?.content ?? '';
  }

  private updateActivityReddot(activityId: number): void {
    for (const [i, activity] of this.actCenterData.entries()) {
      if (activity.activityId !== activityId) continue;
      activity.redDot = 0;
      this.parts.tabs.mark(i, false);
    }
    if (this.actCenterData.every(({ redDot }) => redDot === 0)) this.tellLobby(this.actCenterData);
  }

  private tellLobby(activities: readonly Activity[]): void {
    g.user.redDot.activityCenter = Number(activities.some(({ redDot }) => redDot !== 0));
    announceRedDots();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    ActCenterView: undefined;
  }
}
