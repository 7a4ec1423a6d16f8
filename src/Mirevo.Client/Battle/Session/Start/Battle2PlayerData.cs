namespace Mirevo.Client.Battle;

/// <summary>Somebody in a match: who they are, and what their things look like.</summary>
public class Battle2PlayerData
{
    /// <summary>Number in the match.</summary>
    public uint id;

    public uint CampId;
    public string UserName = "";

    /// <summary>Of the account.</summary>
    public uint Level;

    public uint Cup;

    /// <summary>Help against computers: a row of <see cref="AIGameBattleAuxiliaryConfig"/>; 0 for none.</summary>
    public int AuxiliaryConfigId;

    /// <summary>Id at the login service.</summary>
    public string OpenId = "";

    public bool IsComputer;
    public string UserId = "";
    public uint HeadIconId;
    public IList<uint> EmotionList = [];
    public string Country = "";
    public uint Province;

    /// <summary>Rating alone and in pairs.</summary>
    public uint Mmr, Tmmr;

    public uint ChessBoardSkinId, ChessPlayerSkinId;

    /// <summary>Effects when the avatar strikes, and when pieces combine.</summary>
    public uint AtkEftId, CombinEftId;

    /// <summary>Shown goods by <see cref="ITEMTYPE"/>.</summary>
    public IDictionary<uint, uint> CurShowItems = new Dictionary<uint, uint>();

    /// <summary>By <see cref="BattleParamType"/>.</summary>
    public IDictionary<uint, uint> BattleSettings = new Dictionary<uint, uint>();

    public bool IsAutoUpgrade, IsAutoToBattle;
    public TEAMGROUP TeamGroup;
    public PLATFORMTYPE DeviceType = PLATFORMTYPE.Android;

    /// <summary>Clothes, weapon and mount of the avatar.</summary>
    public readonly List<uint> ChessPlayerDecorateIds = [];

    /// <summary>What the player's pieces wear.</summary>
    public readonly PieceSkins Skins = new();

    GoodsDataChessPlayer? _chessPlayerData;

    /// <summary>The avatar. Null if the goods have none.</summary>
    public GoodsDataChessPlayer? ChessPlayer
    {
        get => _chessPlayerData ??= GoodsData.GetGoodsData(ChessPlayerSkinId, ITEMTYPE.ChessPlayerModel) is { } skin
            ? new(skin.ParentId) : null;
        set => _chessPlayerData = value;
    }
}
