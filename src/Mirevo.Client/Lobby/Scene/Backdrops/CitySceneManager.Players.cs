namespace Mirevo.Client.Lobby;

public partial class CitySceneManager
{
    /// <summary>The player first, the rest of the team behind; one place for each size of a team that the lobby has places for.</summary>
    CRoleObjectSceneHall?[] _playersModels = [];

    /// <summary>For goods that are shown off. Nobody has decided yet which.</summary>
    CRoleObjectEquipHall?[] _accessModels = [];

    PlayerInfo? _listenedTo;

    public IReadOnlyList<CRoleObjectSceneHall?> playersModels => _playersModels;

    /// <summary>Stands everybody in place again.</summary>
    public void UpdateTeamInfo()
    {
        if (!IsLobbyActive)
            return;
        var team = TeamManager.Instance;
        if (team.IsRoom || !team.HasTeam || team.MemberIds.Count <= 1)
        {
            UpdatePlayer(Own);
            return;
        }
        foreach (var id in team.MemberIds)
            UpdatePlayer(PlayerInfoManager.Instance.GetPlayerInfo(id, true));
    }

    /// <summary>Makes or refreshes a player's figure. In a room only this client's player stands in the lobby.</summary>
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
        else if (!TeamManager.Instance.IsRoom)
            Place(_player);
    }

    public void UpdateTeamMemberInfo(string _playerId)
    {
        if (IsLobbyActive)
            UpdatePlayer(PlayerInfoManager.Instance.GetPlayerInfo(_playerId, true));
    }

    public void UpdateGoodsUsingDlg(GoodsData goods) => UpdatePlayer(Own);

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

    /// <summary>After a lost connection the player is another record.</summary>
    void OnLogin(CSRspLogin login)
    {
        ListenTo(Own);
        UpdatePlayer(Own);
    }

    void ListenTo(PlayerInfo? player)
    {
        if (_listenedTo != null)
        {
            _listenedTo.SceneChangeCallback -= UpdateSceneChange;
            _listenedTo.SkinChangeCallback -= OnUpdateSkinChange;
        }
        _listenedTo = player;
        if (player == null)
            return;
        player.SceneChangeCallback += UpdateSceneChange;
        player.SkinChangeCallback += OnUpdateSkinChange;
    }

    void RemoveStrangers()
    {
        var team = TeamManager.Instance;
        for (var i = 1; i < _playersModels.Length; i++)
            if (_playersModels[i] is { } model && !SelfPlayerInfo.IsSelf(model.PlayerInfo.UserId) && (team.IsRoom || !team.MemberIds.Contains(model.PlayerInfo.UserId)))
                Remove(i);
    }

    /// <summary>Takes the first free place. Those behind it make room: a full refresh lets them follow in order.</summary>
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
