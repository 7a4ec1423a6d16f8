/*
 * Lays the scenes of the watched board and carries over those that fit the next one. A change
 * calls ClearSceneTemplate, SetSceneByTemplate and ClearCache in this order: the first moves the
 * current scenes to _cache, the second takes back what has the right name or loads a copy, and the
 * third destroys the rest.
 */
namespace Mirevo.Client.Battle;

public partial class BattleAreaSceneSystem
{
    const string SceneTemplateDir = "Scene/Templates/", UsualScene = "Scene_2_0";

    readonly List<BattleSceneTemplateInfo> _curSceneTemplates = [], _cache = [];

    static string SceneOf(ChessPlayerBridge player)
    {
        // ModelPath may hold several paths divided by commas, of which the first counts. Without a
        // skin or a path the usual scene is taken.
        var name = GoodsData.Create(player.Data.ChessBoardSkinId, 0)?.ModelPath.Split(',')[0];
        if (string.IsNullOrEmpty(name))
            name = UsualScene;
        return name.StartsWith(SceneTemplateDir, StringComparison.Ordinal) ? name : SceneTemplateDir + name;
    }

    /// <summary>In pairs the boards of both players lie side by side, the user's own one in front.</summary>
    void SetSceneByTemplate(ChessPlayerBridge player)
    {
        if (BattleLogicHelper.CreateInfo?.Mode != BattleMode.MirevoTeam)
        {
            CreatSceneTemplate(player, SceneOf(player), new SceneCreateData());
            return;
        }
        if (_curSceneTemplates is [{ Player: var shown }, ..] && shown.CampId == player.CampId)
            return;
        var team = player.Team!.PlayerList;
        var first = team.FindIndex(static member => member.battleAreaLogic.isLeft);
        // Goes round from the left member: if that is member 1 of two, member 1 gets place 0 and
        // member 0 gets place 1.
        for (var i = 0; i < team.Count; i++)
            CreatSceneTemplate(player, SceneOf(team[(first + i) % team.Count]),
                new SceneCreateData { LockId = player.TeamIndex, TeamPosId = i, State = SceneCreateData.EState.Team });
    }

    void CreatSceneTemplate(ChessPlayerBridge player, string resName, SceneCreateData data)
    {
        var index = _cache.FindLastIndex(old => old.ResName == resName);
        Node? scene;
        if (index >= 0)
        {
            scene = _cache[index].Template;
            // Taken out, or ClearCache would destroy a scene in use. Its reference goes along with
            // it, so none is added here.
            _cache.RemoveAt(index);
        }
        else
        {
            scene = EngineResLoader.LoadAsset(resName)?.Copy();
            // One reference for each new copy, given back by the DecRef in ClearCache.
            EngineResLoader.GetResHandle(resName)?.IncRef();
        }
        _curSceneTemplates.Add(new BattleSceneTemplateInfo(player, resName, scene));
        scene?.Get<BattleScenePerformer>()?.ApplyScene(data);
    }

    /// <summary>What lies there stays until it is known whether the next player needs it.</summary>
    void ClearSceneTemplate()
    {
        _cache.AddRange(_curSceneTemplates);
        _curSceneTemplates.Clear();
    }

    void ClearCache()
    {
        foreach (var old in _cache)
        {
            old.Template.DestroyNow();
            EngineResLoader.DecRef(old.ResName);
        }
        _cache.Clear();
    }

    record struct BattleSceneTemplateInfo(ChessPlayerBridge Player, string ResName, Node? Template);
}
