/*
 * Fills a foldable list of recommended items for the hero in the tip. SetData folds and empties
 * the list, remembers the hero's one-star id and sends a request, whose answer comes to
 * UpdateRecommandEquips. Item views are reused from one hero to the next and go back to the pool
 * when the component is destroyed.
 */
namespace Mirevo.Client.Battle;

/// <summary>Items that suit the piece that is explained. A press on one opens its recipe.</summary>
public class BattleHeroTipEquipRecommend : Component
{
    /// <summary>More than these have to be scrolled.</summary>
    const int Visible = 4;

    /// <summary>The open list.</summary>
    public Node RootInfoPanel;
    public RectNode RootEquip;

    /// <summary>Open, closed.</summary>
    public UIImageSwitch ImgSwitch;
    public Button BtnSpread;
    public ScrollView scollRect;

    readonly List<UIEquipElement> _cacheEqupiViewList = [];

    UIBattleEquipDragHandler _equipHandler;
    int _curChessID;
    bool _spreadFlag;

    public void SetData(UIChessData piece)
    {
        Node.SetActive(piece.isHero);
        SetSpreadStatus(false);
        // Each star level of a hero asks with the same id. The 0 for other pieces keeps a late
        // answer for the previous hero from matching.
        _curChessID = piece.isHero ? (int)piece.Res!.OneStarId : 0;
        if (!piece.isHero)
            return;
        // Hides the items of the previous hero until the answer comes. It has to precede the
        // request, or it could wipe an answer that comes at once.
        UpdateRecommandEquips(_curChessID, []);
        FormationRecommendManager.Instance.ReqRecommendEquip(_curChessID, UpdateRecommandEquips);
    }

    public void SetSpreadStatus(bool isOpen)
    {
        _spreadFlag = isOpen;
        RootInfoPanel.SetActive(isOpen);
        ImgSwitch.SetImage(isOpen ? 0 : 1);
    }

    public void OnClickSpread()
    {
        AudioManager.PlayEffect("Sound/UI:commonbtn");
        SetSpreadStatus(!_spreadFlag);
    }

    /// <summary>The answer. It may come when another piece is explained already.</summary>
    public void UpdateRecommandEquips(int chessID, List<int> ids)
    {
        if (chessID != _curChessID || IsDestroyed)
            return;
        BtnSpread.Node.SetActive(ids.Count > 0);
        scollRect.Vertical = ids.Count > Visible;
        var shown = Math.Min(ids.Count, CfgDataMgr.Instance.CommonCfgInfo?.ChessEquipRecommend ?? Visible);
        // Covers new items and old views alike. With 2 items and 5 views, views 0 and 1 are filled
        // and 2 to 4 hidden; with 5 items and 2 views, 3 views are added.
        for (var i = 0; i < Math.Max(shown, _cacheEqupiViewList.Count); i++)
        {
            var item = i < shown ? new EquipSource((uint)ids[i], EquipSource.State.InRecommend) : default;
            // Without a new view, going on would index past the end of the list.
            if (i == _cacheEqupiViewList.Count && !Add(item))
                break;
            _cacheEqupiViewList[i].FreshView(item);
            _cacheEqupiViewList[i].Node.SetActive(i < shown);
        }
        scollRect.VerticalPosition = 1;
    }

    protected override void HookStart()
    {
        BtnSpread.OnClick.Add(OnClickSpread);
        _equipHandler = new(static (item, state) => item.CurState == EquipSource.State.InRecommend && state == InputListener.State.Click);
    }

    protected override void HookDestroy()
    {
        // The handler is null if HookStart hasn't run.
        _equipHandler?.Dispose();
        foreach (var element in _cacheEqupiViewList)
            SceneObjectPoolMgr.Recycle(element.Node);
        _cacheEqupiViewList.Clear();
    }

    bool Add(EquipSource item)
    {
        if (UIBattleHelper.CreatEquipElement(item) is not { } element)
            return false;
        element.Node.ResetTransfrom(RootEquip);
        _cacheEqupiViewList.Add(element);
        return true;
    }
}
