namespace Mirevo.Client.App;

/// <summary>The player's appearance: portrait, frame, scene and avatar.</summary>
public partial class PlayerInfo
{
    const uint defaultSkinID = 10001;
    const uint DefaultScene = 10500;
    const uint DefaultBubble = 16500;

    GoodsDataChessPlayer? _chessPlayer;

    /// <summary>Items by <see cref="ITEMTYPE"/>.</summary>
    public IDictionary<uint, uint> curShowItems = new Dictionary<uint, uint>();

    public uint headIconId { get => GetShowItem(ITEMTYPE.HeadPic); set => SetShowItem(ITEMTYPE.HeadPic, value); }

    public uint HeadPicFrame { get => GetShowItem(ITEMTYPE.HeadPicFrame); set => SetShowItem(ITEMTYPE.HeadPicFrame, value); }

    public uint DanmakuId { get => GetShowItem(ITEMTYPE.ChatDanmaku); set => SetShowItem(ITEMTYPE.ChatDanmaku, value); }

    public uint PendantId { get => GetShowItem(ITEMTYPE.HeadPicPendant); set => SetShowItem(ITEMTYPE.HeadPicPendant, value); }

    /// <summary>Always the default: this package contains only one bubble.</summary>
    public uint BubbleId { get => DefaultBubble; set => SetShowItem(ITEMTYPE.ChatBubble, value); }

    /// <summary>Falls back to the default scene if the local player doesn't own this one or the package lacks its art.</summary>
    public uint SceneId
    {
        get => GetShowItem(ITEMTYPE.Scene) is var scene && BagDataMgr.Instance.GetGoodsData(scene) is { } goods
            && ABHelper.IsInWhiteResByData(goods)
            ? scene
            : DefaultScene;
        set => SetShowItem(ITEMTYPE.Scene, value);
    }

    public string SceneName => SceneGoods?.ModelPath ?? "Scene_3_0";

    public string ChessboardTheme => SceneGoods?.ModelPath2 ?? "";

    public uint ChessPlayerSkin
    {
        get => GetShowItem(ITEMTYPE.ChessPlayerModel) is var skin && skin != 0 && ABHelper.IsHideWhiteResByID(skin) ? skin : defaultSkinID;
        set => SetShowItem(ITEMTYPE.ChessPlayerModel, value);
    }

    public string GetChessPlayerSkinPath => GoodsData.Create(ChessPlayerSkin, 0)?.HighModelPath ?? "";

    /// <summary>The avatar with its outfit; null if unknown.</summary>
    public GoodsDataChessPlayer? ChessPlayer
    {
        get
        {
            if (_chessPlayer == null && GoodsData.GetGoodsData(ChessPlayerSkin, ITEMTYPE.Null) is { } skin)
                _chessPlayer = new GoodsDataChessPlayer(skin.ParentId);
            if (_chessPlayer is { IsUsing: true, CurrentSkinData: { } shown } && !ABHelper.IsInWhiteResByData(shown))
                _chessPlayer = BagDataMgr.Instance.GetUsingChessPlayer();
            return _chessPlayer;
        }
        set
        {
            _chessPlayer = value;
            NotifySkinChange();
        }
    }

    GoodsData? SceneGoods => GoodsData.Create(SceneId, 0);

    public void SetShowItem(ITEMTYPE tp, uint id) => curShowItems[(uint)tp] = id;

    /// <summary>0 for none.</summary>
    public uint GetShowItem(ITEMTYPE tp) => curShowItems.TryGetValue((uint)tp, out var id) ? id : 0;
}
