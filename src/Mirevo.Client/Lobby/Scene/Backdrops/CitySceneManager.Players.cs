namespace Mirevo.Client.Lobby;

public partial class CitySceneManager
{
    /// <summary>The local player first, followed by the team. Its length is the largest team that fits into the lobby.</summary>
    CRoleObjectSceneHall?[] _playersModels = [];

    /// <summary>Items presented in the lobby. Currently none.</summary>
    CRoleObjectEquipHall?[] _accessModels = [];

    PlayerInfo? _listenedTo;

    public IReadOnlyList<CRoleObjectSceneHall?> playersModels => _playersModels;

    /// <summary>Whether others stand beside the player. Those in a custom room don't.</summary>
    public static bool IsTeamShown => TeamManager.Instance is { IsRoom: false, HasTeam: true, MemberIds.Count: > 1 };

    /// <summary>Puts all figures in their places again.</summary>
    public void UpdateTeamInfo()
    {
        if (!IsLobbyActive)
            return;
        MakeRoom();
        if (!IsTeamShown)
        {
            UpdatePlayer(Own);
            return;
        }
        foreach (var id in TeamManager.Instance.MemberIds)
            UpdatePlayer(PlayerInfoManager.Instance.GetPlayerInfo(id, true));
    }

    /// <summary>Creates or refreshes the figure of the local player, or of a member of the team that is shown.</summary>
    public void UpdatePlayer(PlayerInfo? _player)
    {
        if (_player?.ChessPlayer == null || _player.UserId == "" || !IsLobbyActive || _playersModels.Length == 0)
            return;
        RemoveStrangers();
        if (SelfPlayerInfo.IsSelf(_player.UserId))
        {
            _playersModels[0]?.Dispose();
            _playersModels[0] = new CRoleObjectSceneHall(_player, 0, Root);
        }
        else if (IsTeamShown && TeamManager.Instance.MemberIds.Contains(_player.UserId)) // news of a member may come after the team's end
            Place(_player);
    }

    public void UpdateTeamMemberInfo(string _playerId)
    {
        if (IsLobbyActive)
            UpdatePlayer(PlayerInfoManager.Instance.GetPlayerInfo(_playerId, true));
    }

    public void UpdateGoodsUsingDlg(GoodsData? goods) => UpdatePlayer(Own);

    public void OnUpdateSkinChange(PlayerInfo _player) => UpdatePlayer(_player);

    public void UpdateAccessModel() { }

    public void DestroyAllAccessModels() => DisposeAll(_accessModels);

    public void DestoryAllPlayerModels() => DisposeAll(_playersModels);

    static void DisposeAll(CRoleObjectEquip?[] models)
    {
        foreach (var model in models)
            model?.Dispose();
        Array.Clear(models);
    }

    /// <summary>A login replaces the player's record, even after a reconnect.</summary>
    void OnLogin(CSRspLogin login)
    {
        ListenTo(Own);
        UpdatePlayer(Own);
    }

    void ListenTo(PlayerInfo? player)
    {
        if (_listenedTo != null)
        {
            _listenedTo.SceneChangeCallback.Remove(UpdateSceneChange);
            _listenedTo.SkinChangeCallback.Remove(OnUpdateSkinChange);
        }
        _listenedTo = player;
        if (player == null)
            return;
        player.SceneChangeCallback.Add(UpdateSceneChange);
        player.SkinChangeCallback.Add(OnUpdateSkinChange);
    }

    /// <summary>Who keeps a single player company stands where the team does.</summary>
    void MakeRoom() => _inst?.Find(SceneTemplate.Company)?.SetActive(!IsTeamShown);

    void RemoveStrangers()
    {
        var team = TeamManager.Instance;
        for (var i = 1; i < _playersModels.Length; i++)
            if (_playersModels[i] is { } model && !SelfPlayerInfo.IsSelf(model.PlayerInfo.UserId)
                && (team.IsRoom || !team.MemberIds.Contains(model.PlayerInfo.UserId)))
                Remove(i);
    }

    /// <summary>Uses the first free place. Figures behind it are removed, and a full refresh adds them again in order.</summary>
    void Place(PlayerInfo player)
    {
        for (var i = 1; i < _playersModels.Length; i++)
        {
            var model = _playersModels[i];
            if (model != null && model.PlayerInfo.UserId != player.UserId)
                continue;
            if (model == null)
            {
                _playersModels[i] = new CRoleObjectSceneHall(player, i, Root);
                while (++i < _playersModels.Length)
                    Remove(i);
                return;
            }
            if (model.SkinID != player.ChessPlayerSkin)
            {
                model.Dispose();
                _playersModels[i] = model = new CRoleObjectSceneHall(player, i, Root);
            }
            model.UpdateModelPos();
            return;
        }
    }

    void Remove(int place)
    {
        _playersModels[place]?.Dispose();
        _playersModels[place] = null;
    }
}
