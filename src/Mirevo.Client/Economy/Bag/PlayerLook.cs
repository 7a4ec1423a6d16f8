using System.Runtime.CompilerServices;

namespace Mirevo.Client.Economy;

/// <summary>The board and the avatar that a player shows.</summary>
public static class PlayerLook
{
    const uint defaultSkinID = 10001;
    const uint DefaultScene = 10500;

    static readonly ConditionalWeakTable<PlayerInfo, ShownAvatar> _avatars = [];

    extension(PlayerInfo player)
    {
        /// <summary>Falls back to the default scene if the local player doesn't own this one or the package lacks its art.</summary>
        public uint SceneId
        {
            get => player.GetShowItem(ITEMTYPE.Scene) is var scene && BagDataMgr.Instance.GetGoodsData(scene) is { } goods
                && ABHelper.IsInWhiteResByData(goods)
                ? scene
                : DefaultScene;
            set => player.SetShowItem(ITEMTYPE.Scene, value);
        }

        public string SceneName => GoodsData.Create(player.SceneId, 0)?.ModelPath ?? "Scene_3_0";

        public string ChessboardTheme => GoodsData.Create(player.SceneId, 0)?.ModelPath2 ?? "";

        public uint ChessPlayerSkin
        {
            get => player.GetShowItem(ITEMTYPE.ChessPlayerModel) is var skin && skin != 0 && ABHelper.IsHideWhiteResByID(skin)
                ? skin : defaultSkinID;
            set => player.SetShowItem(ITEMTYPE.ChessPlayerModel, value);
        }

        public string GetChessPlayerSkinPath => GoodsData.Create(player.ChessPlayerSkin, 0)?.HighModelPath ?? "";

        /// <summary>The avatar with its outfit; null if unknown.</summary>
        public GoodsDataChessPlayer? ChessPlayer
        {
            get => _avatars.GetOrCreateValue(player).Of(player);
            set
            {
                _avatars.GetOrCreateValue(player).Choose(player, value);
                player.NotifySkinChange();
            }
        }
    }

    sealed class ShownAvatar
    {
        GoodsDataChessPlayer? _avatar;

        /// <summary>The server's last word on it that has been heard.</summary>
        CSDTChessPlayer? _sent;

        public void Choose(PlayerInfo player, GoodsDataChessPlayer? avatar) => (_sent, _avatar) = (player.SentAvatar, avatar);

        public GoodsDataChessPlayer? Of(PlayerInfo player)
        {
            if (player.SentAvatar is { } sent && sent != _sent)
            {
                (_sent, _avatar) = (sent, new GoodsDataChessPlayer(sent.Id));
                _avatar.UpdateSetting(sent);
            }
            if (_avatar == null && GoodsData.GetGoodsData(player.ChessPlayerSkin, ITEMTYPE.Null) is { } skin)
                _avatar = new GoodsDataChessPlayer(skin.ParentId);
            if (_avatar is { IsUsing: true, CurrentSkinData: { } shown } && !ABHelper.IsInWhiteResByData(shown))
                _avatar = BagDataMgr.Instance.GetUsingChessPlayer();
            return _avatar;
        }
    }
}
