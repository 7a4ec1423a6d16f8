namespace Mirevo.Client.Economy;

/// <summary>Presents goods as they look in the game: figures on the stage of a window, the rest as a large picture.</summary>
public class GoodsShow : UILink
{
    const string StageLayer = "UIChess";
    const float SideView = -24, MostWords = 300;

    /// <summary>Place of figures in <see cref="CityRoleCamera"/>.</summary>
    public string Plate = "UIHallMallAwardShow_Plate";

    /// <summary>The picture of that place, and where pictures hang.</summary>
    public Node Stage, Point;

    /// <summary>A frame with the picture of a board.</summary>
    [Optional] public Node? Board;
    [Optional] public Image? BoardPicture;

    /// <summary>Emotes and bubbles look as they do in the chat.</summary>
    [Optional] public UIBubble? Bubble;

    /// <summary>Of portraits and frames, and of other things.</summary>
    public float HeadScale = 2.6f, CellScale = 2.6f;

    CRoleObjectEquip? _figure;
    Node? _chest;
    UIHeadBoxItem? _head;
    UIGoodsItem? _cell;

    /// <param name="goods">For a trial card, what it lends.</param>
    public void Show(GoodsData goods)
    {
        Release();
        if (goods.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.ChessSkin)
            StandUp(goods);
        else if (goods.Type == ITEMTYPE.RandChest && StandChest(goods) != null)
            return;
        else if (goods.Type is ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame)
            HangHead(goods);
        else if (goods.Type == ITEMTYPE.Scene && Board != null)
        {
            Board.SetActive(true);
            BoardPicture?.SetSpriteDynamic(goods.GetSpriteName(eSpriteSizeType.Big));
        }
        else if (goods.Type is ITEMTYPE.Emotion or ITEMTYPE.ChatBubble && Bubble != null)
            Speak(Bubble, goods);
        else
            HangCell(goods);
    }

    public void Release()
    {
        _figure?.Dispose();
        _figure = null;
        SceneObjectPoolMgr.RecycleRecursively(_chest); // with the effects of its opening
        _chest = null;
        Stage.SetActive(false);
        Board?.SetActive(false);
        Bubble?.Node.SetActive(false);
        _head?.Node.SetActive(false);
        _cell?.Node.SetActive(false);
    }

    /// <returns>The chest, which can be opened; null if it has no model.</returns>
    public Node? StandChest(GoodsData box)
    {
        Release();
        if (CityRoleCamera.Instance is not { } cameras)
            return null;
        Stage.SetActive(true);
        cameras.SetPlateByNmae(Plate, box, StageLayer); // first, because it hides what it doesn't know
        _chest = SceneObjectPoolMgr.Alloc(box.ModelPath2, cameras.GetCameraTransform(Plate));
        Stage.SetActive(_chest != null);
        if (_chest == null)
            return null;
        _chest.LocalAngles = new Vector3(0, SideView, 0);
        _chest.SetLayer(StageLayer);
        return _chest;
    }

    protected override void HookDisable() => Release();

    void StandUp(GoodsData goods)
    {
        Stage.SetActive(true);
        if (CityRoleCamera.Instance is not { } cameras)
            return;
        var clothes = goods.Type == ITEMTYPE.ChessPlayerModel ? BagDataMgr.Instance.GetChessPlayer(goods.ParentId)?.GetDecorateModelRes : null;
        _figure = new CRoleObjectEquip(goods.HighModelPath, cameras.GetCameraTransform(Plate), clothes ?? [], bHighQua: true, bPlayAudio: true, bInitPlayAni: true);
        _figure.SetLayer(StageLayer);
        cameras.SetPlateByNmae(Plate, goods, StageLayer);
    }

    void HangHead(GoodsData goods)
    {
        if ((_head ??= UIBattleHelper.GetUIHeadBoxItem()) is not { } head)
            return;
        head.Node.SetActive(true);
        head.Node.ResetTransfrom(Point);
        head.Node.LocalScale = new Vector3(HeadScale);
        var isFrame = goods.Type == ITEMTYPE.HeadPicFrame;
        head.InitUI(isFrame ? SelfPlayerInfo.PlayerInfo.GetShowItem(ITEMTYPE.HeadPic) : goods.ID, isFrame ? goods.ID : 0, null);
    }

    void Speak(UIBubble bubble, GoodsData goods)
    {
        bubble.Node.SetActive(true);
        bubble.Node.LocalScale = new Vector3(CellScale);
        var isEmote = goods.Type == ITEMTYPE.Emotion;
        bubble.Init(new ChatMsgData
        {
            BubbleId = isEmote ? SelfPlayerInfo.PlayerInfo.GetShowItem(ITEMTYPE.ChatBubble) : goods.ID,
            ExpressionId = isEmote ? goods.ID : 0,
            Msg = Localization.GetText("GeneralSet_6"),
        }, MostWords);
    }

    void HangCell(GoodsData goods)
    {
        if (UIGoodsItem.ShowAt(ref _cell, Point, goods) is not { } cell)
            return;
        cell.Node.SetActive(true);
        cell.Node.LocalScale = new Vector3(CellScale);
    }
}
