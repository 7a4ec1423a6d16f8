/*
 * Turns the server's record of a player into Battle2PlayerData and supplies defaults for missing
 * looks. CreateBattlePlayerData copies the plain values first; Dress then lays the avatar's
 * equipment over them, so its entries win. FillDefaultPlayerData is a separate step that the
 * caller has to take, and it leaves values other than 0 alone.
 */
namespace Mirevo.Client.Battle;

public partial class BattleCreateInfo
{
    /// <summary>Reads a player from a server. What the avatar wears comes before what the player shows.</summary>
    public static Battle2PlayerData CreateBattlePlayerData(PvpPlayerData pvpPlayer)
    {
        var player = new Battle2PlayerData
        {
            OpenId = pvpPlayer.ChannelUsrId,
            UserId = pvpPlayer.Id,
            UserName = pvpPlayer.UsrName,
            Country = pvpPlayer.Country,
            Province = pvpPlayer.Province,
            id = pvpPlayer.Index,
            Mmr = pvpPlayer.MMR,
            Tmmr = pvpPlayer.TMMR,
            Level = pvpPlayer.Lvl,
            Cup = pvpPlayer.Cup,
            AuxiliaryConfigId = pvpPlayer.AssistantId,
            DeviceType = pvpPlayer.PlatformType,
            CampId = pvpPlayer.Camp,
            IsComputer = pvpPlayer.IsRobot,
            HeadIconId = pvpPlayer.HeadPic,
            ChessBoardSkinId = pvpPlayer.SceneSkin,
            ChessPlayerSkinId = pvpPlayer.ChessPlayerSkin,
            AtkEftId = pvpPlayer.DamageEffect,
            CurShowItems = pvpPlayer.CurShowItems,
            BattleSettings = pvpPlayer.Settings,
            TeamGroup = pvpPlayer.TeamGroup,
            CombinEftId = pvpPlayer.CurShowItems.TryGetValue((uint)ITEMTYPE.ChessCombineEffect, out var effect) ? effect : 0,
        };
        // Without emotions the list stays empty and is not null, so readers need no check.
        if (pvpPlayer.EmotionList?.List is { } emotions)
            player.EmotionList = emotions;
        player.Skins.AddChessSkinId(pvpPlayer.ChessSkins);
        // Has to follow the initializer, whose values it overwrites. Without an avatar,
        // ChessPlayer is made on first use from ChessPlayerSkinId.
        if (pvpPlayer.CurChessPlr is { } avatar)
            Dress(player, avatar);
        return player;
    }

    /// <summary>Gives a player without picture, board or avatar one of the usual ones.</summary>
    public static void FillDefaultPlayerData(Battle2PlayerData playerData, uint idx)
    {
        // Player 2 gets picture 14502 and board 10502. The avatars repeat after three: 0, 1, 2
        // give 10001 to 10003, and 3 gives 10001 again.
        if (playerData.HeadIconId == 0)
            playerData.HeadIconId = idx + 14500;
        if (playerData.ChessBoardSkinId == 0)
            playerData.ChessBoardSkinId = idx + 10500;
        if (playerData.ChessPlayerSkinId == 0)
            playerData.ChessPlayerSkinId = idx % 3 + 10001;
    }

    static void Dress(Battle2PlayerData player, CSDTChessPlrInfo avatar)
    {
        // Setting the avatar fills the cache behind ChessPlayer, so the skin id assigned further
        // down no longer decides which avatar that property returns.
        player.ChessPlayer = new GoodsDataChessPlayer(avatar.Id);
        // Gets all equipment, including empty slots and kinds that the switch below passes over.
        player.ChessPlayer.UpdateSetting(new CSDTChessPlayer { Id = avatar.Id, Equips = { avatar.Equips } });
        foreach (var (kind, item) in avatar.Equips)
        {
            // 0 is an empty slot. Letting it through would wipe an effect or skin that came with
            // the player's own values.
            if (item == 0)
                continue;
            switch ((ITEMTYPE)kind)
            {
                case ITEMTYPE.ChessPlayerModel:
                    player.ChessPlayerSkinId = item;
                    break;
                case ITEMTYPE.ChessEffects:
                    player.AtkEftId = item;
                    break;
                case ITEMTYPE.ChessCombineEffect:
                    player.CombinEftId = item;
                    break;
                case ITEMTYPE.StreakWinTooltip:
                    player.CurShowItems[kind] = item;
                    break;
                // These three kinds share one list, so an item's kind can't be told from its place
                // there.
                case ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerWeapon or ITEMTYPE.ChessPlayerRide:
                    player.ChessPlayerDecorateIds.Add(item);
                    break;
            }
        }
    }
}
