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

const FLAGS: Record<number, LeftItemFlag | undefined> = { 1: 'new', 2: 'hot' };

/** What goes on at present: a tab for each activity, at its side a text, a picture or a panel of its own. */
export class ActCenterView extends WindowView {
  private actCenterData: Activity[] = [];
  /** The activity that is looked at. */
  private current?: number;
  /** Panels that have been looked at, by their activity. */
  private readonly panels = new Map<number, Node>();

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
    this.current = activity.activityId;
    this.parts.tabs.select(index);
    this.switchRightPanel(activity);
    if (activity.redDot) g.actCenterInfo.setRead(activity);
  }

  private setActCenterData(activities: readonly Activity[]): void {
    this.actCenterData = activities.filter((activity) => g.actCenterInfo.isSupported(activity));
    this.forgetPanels();
    this.parts.notActHint.active = this.actCenterData.length === 0;
    this.parts.tabs.show(
      this.actCenterData.map(({ name, redDot, iconType }) => ({ name, redDot, flag: FLAGS[iconType] })),
    );
    this.tellLobby();
    const chosen = this.actCenterData.findIndex(({ activityId }) => activityId === this.current);
    this.onLeftButtonClicked(Math.max(0, chosen));
  }

  /** An activity that is over would say so whenever its panel is read anew. */
  private forgetPanels(): void {
    for (const [activityId, panel] of this.panels) {
      if (this.actCenterData.some((activity) => activity.activityId === activityId)) continue;
      panel.destroy();
      this.panels.delete(activityId);
    }
  }

  private switchRightPanel(activity: Activity): void {
    for (const [activityId, panel] of this.panels) panel.active = activityId === this.current;
    const isText = activity.type === ActivityType.TEXT;
    this.showText(isText ? activity : undefined);
    const isThere = isText || this.panels.has(activity.activityId);
    const path = isThere ? undefined : `prefabs/${g.actCenterInfo.panelOf(activity)}`;
    loadPage(this.parts.pageLoading, activity.activityId, path, (panel) => this.addPanel(panel, activity));
  }

  private addPanel(node: Node, activity: Activity): void {
    this.panels.set(activity.activityId, node);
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
    this.tellLobby();
  }

  private tellLobby(): void {
    g.user.redDot.activityCenter = Number(this.actCenterData.some(({ redDot }) => redDot !== 0));
    announceRedDots();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    ActCenterView: undefined;
  }
}
