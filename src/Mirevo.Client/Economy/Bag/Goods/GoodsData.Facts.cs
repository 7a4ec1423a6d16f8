namespace Mirevo.Client.Economy;

/// <summary>What follows from the row, the count and the time.</summary>
public partial class GoodsData
{
    public string QualityText => Localization.GetText($"Common_QuaTxt_{(int)Quality}", true);

    public string ShareQualityText => Localization.GetText($"Share_QuaTxt_{(int)Quality}", true);

    public ITEMSHAREBG ShareBG => _baseData?.ShareBg ?? default;

    public string ShareCheckerboard => Localization.GetCfgText(_baseData?.ShareCheckerboard);

    public string LocaAchieveExplain => Localization.GetCfgText(_baseData?.AchieveExplain);

    public bool CanSell => _baseData is { CanSell: true };

    /// <summary>Several of them are one entry with a count, not separate pieces.</summary>
    public bool IsMultiply => _baseData is { CanMultiply: true };

    /// <summary>Selling it needs a second question.</summary>
    public bool isConfirmSell => _baseData is { SaleConfirm: true };

    /// <summary>Negative if the player has fewer than must stay.</summary>
    public int CanSellCount => Count - (int)(_baseData?.SellLimit ?? 0);

    /// <summary>The player has it without a time limit.</summary>
    public bool IsForGood => Count >= 1 && ExpireTime == 0;

    /// <summary>Remaining seconds; negative once expired.</summary>
    public long RemainTime => ExpireTime - Util.GetSvrUtcTime();

    /// <summary>It is only good for a fixed period, the same for all players.</summary>
    public bool IsFixedEffectTime => _baseData is { EffectBeginTime.Length: > 1, EffectEndTime.Length: > 1 };

    /// <summary>It changes how the player or the game looks.</summary>
    public bool IsLook =>
        Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene or ITEMTYPE.HeadPic or ITEMTYPE.ChessEffects
            or ITEMTYPE.Emotion or ITEMTYPE.HeadPicFrame
        or ITEMTYPE.ChatBubble or ITEMTYPE.ChatDanmaku or ITEMTYPE.ChessCombineEffect or ITEMTYPE.StreakWinTooltip
        or ITEMTYPE.HeadPicPendant or ITEMTYPE.ChickenAction
        or ITEMTYPE.RoundBeginPose or ITEMTYPE.ChessSkin or ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerWeapon
        or ITEMTYPE.ChessPlayerRide;

    /// <summary>Seconds of server time.</summary>
    public long EffectBeginTime => Util.ReadUtc(_baseData?.EffectBeginTime);

    /// <inheritdoc cref="EffectBeginTime"/>
    public long EffectEndTime => Util.ReadUtc(_baseData?.EffectEndTime);

    public bool IsExpire => IsFixedEffectTime ? EffectEndTime < Util.GetSvrUtcTime() : _baseData is { Indate: not 0 } && !IsValid;

    /// <summary>The player has it for good. Things that are used up never count.</summary>
    public bool IsBagOwn =>
        Type is not (ITEMTYPE.Money or ITEMTYPE.Diamond or ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard or ITEMTYPE.PassportTaskCard
        or ITEMTYPE.RandChest or ITEMTYPE.ExperienceCard or ITEMTYPE.EggTicket or ITEMTYPE.DressPiece or ITEMTYPE.GingerbreadMan)
        && BagDataMgr.Instance.GetGoodsData(ID) != null;

    /// <summary>It exists in this edition.</summary>
    public bool IsNowChannel => _oriBaseData is { } row
        && (row.Channels.Count == 0
            || row.Channels.Any(channel => channel.Type == 0 || (int)channel.Type == PlatformBridge.Instance.CurrentChannelId));

    /// <summary>The avatars that can wear it: empty for all, null for none.</summary>
    public List<uint>? BelongChessPlayerIds
    {
        get
        {
            var owners = _baseData?.Belong.Trim() ?? "";
            if (owners.Contains("all"))
                return [];
            var ids = new List<uint>();
            foreach (var part in owners.Split('|'))
                if (uint.TryParse(part, out var id))
                    ids.Add(id);
            return ids.Count > 0 ? ids : null;
        }
    }

    /// <summary>Takes over what the server says.</summary>
    /// <returns>The new count.</returns>
    public int Update(CSDTItem? item)
    {
        if (item != null && item.Id == ID)
            (Count, InstanceId, ExpireTime) = (Held(item.Count), item.InstanceId, item.SurviveTime);
        return Count;
    }

    /// <inheritdoc cref="Update(CSDTItem)"/>
    public int Update(Award award)
    {
        if (award.Id == ID && award.InstanceId == InstanceId)
            Count = Held((long)Count + award.Count);
        return Count;
    }

    /// <inheritdoc cref="Update(CSDTItem)"/>
    public int Update(Consume con)
    {
        if (con.Id == ID && con.InstanceId == InstanceId)
            Count = Held((long)Count - con.Count);
        OnUpdate(con);
        return Count;
    }
}
