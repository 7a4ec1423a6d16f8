namespace Mirevo.Client.Economy;

/// <summary>Presents goods as they look in the game: figures and effects on the stage of a window, the rest as a large picture.</summary>
public partial class GoodsShow : UILink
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

    /// <summary>Emotes, bubbles and comments look as they do among players.</summary>
    [Optional] public UIBubble? Bubble;
    [Optional] public Text? Comment;

    /// <summary>Skins of heroes can be seen for each number of stars.</summary>
    [Optional] public UIChessSkinSwitch? Stars;

    /// <summary>Of portraits and frames, and of other things.</summary>
    public float HeadScale = 2.6f, CellScale = 2.6f;

    /// <summary>Of figures, which are taller than chests.</summary>
    public float FigureScale = 1;

    /// <summary>Figures stand there at once. Otherwise they make an entrance the first time.</summary>
    public bool IsCalm;

    /// <summary>Tries clothes on. If null, the avatar that they belong to does, or the player's own if they suit all.</summary>
    public GoodsDataChessPlayer? Wearer;

    readonly HashSet<uint> _met = [];
    GoodsData? _goods;
    CRoleObjectEquip? _figure;
    Node? _chest;
    UIHeadBoxItem? _head;
    UIGoodsItem? _cell;

    /// <summary>Of a trial card, what it lends.</summary>
    public void Show(GoodsData goods)
    {
        goods = goods.Presented;
        Present(goods);
        Stars?.InitUI(goods, Present);
    }

    void Present(GoodsData goods)
    {
        Release();
        _goods = goods;
        var isShown = goods.Type switch
        {
            ITEMTYPE.ChessPlayerModel => StandUp(goods, BagDataMgr.Instance.GetChessPlayer(goods.ParentId)?.GetDecorateModelRes),
            ITEMTYPE.ChessSkin => StandUp(goods, null),
            ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerWeapon or ITEMTYPE.ChessPlayerRide => TryOn(goods),
            ITEMTYPE.RandChest => StandChest(goods) != null,
            ITEMTYPE.ChessEffects or ITEMTYPE.ChessCombineEffect => PlayEffect(goods),
            ITEMTYPE.StreakWinTooltip => Praise(goods),
            ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame => HangHead(goods),
            ITEMTYPE.Scene => HangBoard(goods),
            ITEMTYPE.Emotion or ITEMTYPE.ChatBubble => Speak(goods),
            ITEMTYPE.ChatDanmaku => Say(),
            _ => false,
        };
        if (!isShown)
            HangCell(goods);
    }

    /// <summary>A player's avatar in what it wears.</summary>
    public void ShowAvatar(GoodsDataChessPlayer avatar)
    {
        Release();
        _goods = avatar.CurrentSkinData;
        if (_goods != null)
            StandUp(_goods, avatar.GetDecorateModelRes);
    }

    /// <summary>The player has more or less of it now.</summary>
    public void UpdateContent() => _cell?.UpdateContent();

    public void Release()
    {
        _figure?.Dispose();
        _figure = null;
        SceneObjectPoolMgr.RecycleRecursively(_chest); // with the effects of its opening
        _chest = null;
        ReleaseEffect();
        foreach (var part in (ReadOnlySpan<Node?>)[Stage, Board, Bubble?.Node, Comment?.Node, _head?.Node, _cell?.Node])
            part?.SetActive(false);
    }

    /// <returns>The chest, which can be opened; null if it has no model.</returns>
    public Node? StandChest(GoodsData box)
    {
        Release();
        _chest = PutOnStage(box, box.ModelPath2);
        if (_chest != null)
            _chest.LocalAngles = new Vector3(0, SideView, 0);
        return _chest;
    }

    protected override void HookDisable() => Release();

    Node? PutOnStage(GoodsData goods, string model)
    {
        if (CityRoleCamera.Instance is not { } cameras)
            return null;
        Stage.SetActive(true);
        cameras.SetPlateByNmae(Plate, goods, StageLayer); // first, because it hides what it doesn't know
        var place = cameras.GetCameraTransform(Plate);
        place.LocalScale = Vector3.One;
        var put = SceneObjectPoolMgr.Alloc(model, place);
        put?.SetLayer(StageLayer);
        Stage.SetActive(put != null);
        return put;
    }

    bool StandUp(GoodsData goods, List<string>? clothes)
    {
        if (CityRoleCamera.Instance is not { } cameras)
            return false;
        Stage.SetActive(true);
        var place = cameras.GetCameraTransform(Plate);
        place.LocalScale = new Vector3(FigureScale);
        _figure = new CRoleObjectEquip(goods.HighModelPath, place, clothes ?? [], bHighQua: true,
            bPlayAudio: true, bInitPlayAni: !IsCalm && _met.Add(goods.ID));
        _figure.SetLayer(StageLayer);
        cameras.SetPlateByNmae(Plate, goods, StageLayer);
        return true;
    }

    bool TryOn(GoodsData dress)
    {
        var bag = BagDataMgr.Instance;
        var avatar = Wearer ?? (dress.BelongChessPlayerIds is [var owner, ..] ? bag.GetChessPlayer(owner) : bag.GetUsingChessPlayer());
        return avatar != null && StandUp(avatar, avatar.GetDecorateModelResExc(dress.Type, dress.ModelRes));
    }

    bool HangHead(GoodsData goods)
    {
        if (UIHeadBoxItem.ShowAt(ref _head, Point, HeadScale) is not { } head)
            return false;
        head.Node.SetActive(true);
        var isFrame = goods.Type == ITEMTYPE.HeadPicFrame;
        head.InitUI(isFrame ? SelfPlayerInfo.PlayerInfo.GetShowItem(ITEMTYPE.HeadPic) : goods.ID, isFrame ? goods.ID : 0, null);
        return true;
    }

    bool HangBoard(GoodsData goods)
    {
        Board?.SetActive(true);
        BoardPicture?.SetSpriteDynamic(goods.GetSpriteName(eSpriteSizeType.Big));
        return Board != null;
    }

    bool Speak(GoodsData goods)
    {
        if (Bubble is not { } bubble)
            return false;
        bubble.Node.SetActive(true);
        bubble.Node.LocalScale = new Vector3(CellScale);
        var isEmote = goods.Type == ITEMTYPE.Emotion;
        bubble.Init(new ChatMsgData
        {
            BubbleId = isEmote ? SelfPlayerInfo.PlayerInfo.GetShowItem(ITEMTYPE.ChatBubble) : goods.ID,
            ExpressionId = isEmote ? goods.ID : 0,
            Msg = Localization.GetText("GeneralSet_6"),
        }, MostWords);
        return true;
    }

    bool Say()
    {
        Comment?.Node.SetActive(true);
        if (Comment != null)
            Comment.Content = Localization.GetText("GeneralSet_11");
        return Comment != null;
    }

    void HangCell(GoodsData goods)
    {
        if (UIGoodsItem.ShowAt(ref _cell, Point, goods) is not { } cell)
            return;
        cell.Node.SetActive(true);
        cell.Node.LocalScale = new Vector3(CellScale);
    }
}
