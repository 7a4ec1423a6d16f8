namespace Mirevo.Client.Economy;

/// <summary>All avatars, owned or not, in the order of the table, and the one that stands for the player.</summary>
sealed class OwnAvatars
{
    /// <summary>Shown if the package has no art for the player's own avatar.</summary>
    const uint FallbackId = 102;

    readonly List<GoodsDataChessPlayer> _all = [];

    public uint UsedId { get; set; }

    /// <summary>Stands for avatars without art in this package.</summary>
    public GoodsDataChessPlayer? Fallback => Find(FallbackId) ?? _all.FirstOrDefault();

    public void Fill(CSRspLogin login)
    {
        _all.AddRange(GoodsDataChessPlayer.Create(CfgDataMgr.Instance.GetAllChessPlayerBaseDatas()));
        foreach (var setting in login.ChessPlayers)
        {
            if (Find(setting.Id) is not { } avatar)
                continue;
            avatar.UpdateShow(setting);
            avatar.UpdateSetting(setting);
        }
    }

    public GoodsDataChessPlayer? Find(uint id) => _all.Find(avatar => avatar.ID == id);

    public GoodsDataChessPlayer? ShowingSkin(uint skin) => _all.Find(avatar => avatar.CurrentSkinData?.ID == skin);

    /// <param name="isUsable">Only those that the player can use.</param>
    public List<GoodsDataChessPlayer> All(bool isUsable) => _all.FindAll(avatar => !isUsable || avatar.IsCanUsing);

    /// <summary>Null only without any avatar.</summary>
    public GoodsDataChessPlayer? Used()
    {
        if (Find(UsedId) is { } avatar && ABHelper.IsInWhiteResByData(avatar.CurrentSkinData))
            return avatar;
        UsedId = Fallback?.ID ?? FallbackId;
        return Fallback;
    }

    /// <summary>The player's record has an object of its own, so that trying things on doesn't change it.</summary>
    public void Use(GoodsDataChessPlayer avatar)
    {
        UsedId = avatar.ID;
        var (player, worn) = (SelfPlayerInfo.PlayerInfo, new GoodsDataChessPlayer(avatar.ID));
        worn.UpdateByChessPlayer(avatar);
        player.ChessPlayerSkin = avatar.CurrentSkinId;
        player.ChessPlayer = worn;
    }

    public void Clear() => _all.Clear();
}
