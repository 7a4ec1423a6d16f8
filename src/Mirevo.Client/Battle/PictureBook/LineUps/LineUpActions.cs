namespace Mirevo.Client.Battle;

/// <summary>What can be done with a line-up: play by it, mark it, show it to others.</summary>
public class LineUpActions : Component
{
    const string Sprite = "ui_btn_icon";

    public Text txtUse;

    /// <summary>The player has marked it.</summary>
    public Node goMarked;

    /// <summary>Beside it opens the choice of those who get it.</summary>
    public RectNode btnShare;

    RecommendBaseItem? _lineUp;

    static FormationRecommendManager Advice => FormationRecommendManager.Instance;

    /// <param name="lineUp">Hidden without one.</param>
    public void Show(RecommendBaseItem? lineUp)
    {
        _lineUp = lineUp;
        Node.SetActive(lineUp is not null);
        ShowState();
    }

    public void OnUse() => Advice.ReqRecommendSet(_lineUp!.id, !_lineUp.IsSet);

    public void OnMark() => Advice.ReqRecommendCollect(_lineUp!.id, !_lineUp.IsStarCollect);

    public void OnShare()
    {
        var (lineUp, menu) = (_lineUp!, UIPopupButtonMenu.Show(btnShare));
        menu.AddButton(Localization.GetText("picBook_ShareWorld"), Sprite, () => ShareWithAll(lineUp));
        menu.AddButton(Localization.GetText("picBook_ShareFriend"), Sprite,
            () => UIHallSocialPanel.Choose(GetAbove<Canvas>()!.Node, player =>
            {
                ChatMgr.Instance.OnPrivateChatClick(player.UserId, lineUp);
                UIChat.OpenUI(player.UserId);
            }));
    }

    protected override void HookEnable() => Follow(ShowState, Advice.UpdateRecommendSet, Advice.CollectionChanged);

    static void ShareWithAll(RecommendBaseItem lineUp)
    {
        ChatMgr.Instance.OnRecommendClick(lineUp, static isTaken =>
        {
            if (isTaken && OnlineState.InMatch)
                UIPopupTips.ShowLocalized("picBook_Shared");
        });
        if (!OnlineState.InMatch) // whose chat doesn't show what is said to all
            UIChat.OpenUI(EChatType.WORLD_CHAT);
    }

    void ShowState()
    {
        if (_lineUp is null)
            return;
        goMarked.SetActive(_lineUp.IsStarCollect);
        txtUse.Content = Localization.GetText(_lineUp.IsSet ? "Recommend_UIButtom_01" : "Recommend_UIButtom_02");
    }
}
