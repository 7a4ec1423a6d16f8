using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Announces winning streaks, one after the other.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIBattleFlashTips"), AutoCreateSingleton, Until(Stay.Battle)]
public class UIBattleFlashTips : UIMenu<UIBattleFlashTips>
{
    const float ShowTime = 2;

    public RectNode Container;

    /// <summary>Of the announcements.</summary>
    public Unasked Place;

    readonly Queue<ShowWinTipsData> _showList = [];
    bool _isShowing;

    /// <param name="Id">Goods of the player's style.</param>
    /// <param name="Idx">Which of its looks.</param>
    public readonly record struct ShowWinTipsData(int Id, int WinCount, int Idx, string Content);

    /// <returns>Whether it is announced: not while the player reads something in that place.</returns>
    public static bool ShowTips(ShowWinTipsData data)
    {
        ShowPopup();
        if (!Instance.Place.HasRoom)
        {
            Instance.Node.SetActive(Instance._isShowing);
            return false;
        }
        Instance.Show(data);
        return true;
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
