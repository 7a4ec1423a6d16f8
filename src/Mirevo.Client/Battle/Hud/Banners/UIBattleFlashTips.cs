using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Announces winning streaks, one after the other.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIBattleFlashTips"), AutoCreateSingleton, Until(Stay.Battle)]
public class UIBattleFlashTips : UIMenu<UIBattleFlashTips>
{
    const float ShowTime = 2;

    public RectNode Container;

    readonly Queue<ShowWinTipsData> _showList = [];
    bool _isShowing;

    /// <param name="Id">Goods of the player's style.</param>
    /// <param name="Idx">Which of its looks.</param>
    public readonly record struct ShowWinTipsData(int Id, int WinCount, int Idx, string Content);

    /// <summary>Not while the player chooses a gift or a friend, who lie there.</summary>
    /// <returns>Whether it is announced.</returns>
    public static bool ShowTips(ShowWinTipsData data)
    {
        if (UIRoundSelectEquipPanel.Instance is { IsOpen: true }
            || UIBattleMirevoMode.Instance is { } table && table.SocialPoint.Children.Any(static panel => panel.ActiveSelf))
            return false;
        ShowPopup();
        Instance.Show(data);
        return true;
    }

    public static void MakeRoom()
    {
        if (HasInstance)
            Instance.Node.SetActive(false);
    }

    public void Show(ShowWinTipsData data)
    {
        _showList.Enqueue(data);
        if (!_isShowing)
            StartRoutine(ShowAll());
    }

    protected override void OnInvisable()
    {
        StopAllRoutines();
        _isShowing = false;
        _showList.Clear();
        GameUtil.ClearChildren(Container);
    }

    IEnumerator ShowAll()
    {
        _isShowing = true;
        while (_showList.TryDequeue(out var data))
        {
            if (GoodsData.GetGoodsData((uint)data.Id, ITEMTYPE.StreakWinTooltip) is not { } style)
                continue;
            if (UIWinToolTips.GetWinToolTips(style.BaseData?.Model ?? "", Container) is { } tip)
                tip.Get<UIWinToolTips>()!.Init(data.Content, data.WinCount, data.Idx);
            AudioManager.PlayEffect("Sound/UI/winstreak");
            yield return Wait.Seconds(ShowTime);
            for (var rest = ShowTime; rest > 0 && _showList.Count == 0; rest -= Time.Delta)
                yield return null;
            GameUtil.ClearChildren(Container);
        }
        _isShowing = false;
        Node.SetActive(false);
    }
}
