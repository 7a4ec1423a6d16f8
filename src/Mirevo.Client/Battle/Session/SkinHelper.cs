using System.Text.RegularExpressions;

namespace Mirevo.Client.Battle;

/// <summary>Finds the models and effects of skins. Falls back to the usual ones where a skin has none.</summary>
public static partial class SkinHelper
{
    static readonly Dictionary<string, string> _skinResPathMap = [];

    public static void Reset() => _skinResPathMap.Clear();

    /// <summary>The path without its skin if the skin lacks it.</summary>
    public static string GetValidSkinResPath(string targetSkinPath)
    {
        if (_skinResPathMap.TryGetValue(targetSkinPath, out var known))
            return known;
        var path = targetSkinPath.ToLowerInvariant();
        if (ABLoaderVersion.Instance != null && !EngineResLoader.IsPackaged(path) && SkinOf(path) is { } skin)
            path = path.Remove(skin.Index, skin.Length);
        return _skinResPathMap[targetSkinPath] = path;
    }

    /// <summary>The model of a player's piece.</summary>
    /// <param name="ownId">Number of the player.</param>
    /// <param name="sourceConfigIndex">Row of the figure.</param>
    public static string GetChessSkinPathByConfigIndex(int ownId, int sourceConfigIndex)
    {
        var path = BattleChessInfoConfigManager.instance!.modelConfigArray[sourceConfigIndex].Mesh;
        if (BattleLogicHelper.GetPlayer((uint)ownId) is { } player)
            path = GetValidSkinResPath(player.Data.Skins.GetChessSkinPath(path));
        return GlobalConfig.Instance.ProcessRoleTemplatesPath(path);
    }

    /// <summary>The effect that a player's piece has instead.</summary>
    /// <param name="entity">A fighter, or its buff or shot.</param>
    public static string GetEffectSkinPathAutoCheck(string effectPath, Entity entity)
    {
        var entities = BattleWorld.instance!.entityManager;
        if (!entities.TryGet<PlayerOwner>(entity, out var owner) || BattleLogicHelper.GetPlayer((uint)owner.playerIndex) is not { } player)
            return effectPath;
        if (entities.Has<BuffPerformerType>(entity))
            entity = BattleLogicHelper.GetBuffEntitySourceEntity(entity, entities);
        else if (entities.Has<SkillObjectPerformerType>(entity))
            entity = BattleLogicHelper.GetSkillObjectEntitySourceEntity(entity, entities);
        return BattleCharacterConfigManager.TryGetRowOf(entity, entities, out var row) && player.Data.Skins.CheckHasSkin(row.sort_index)
            ? GetValidSkinResPath(player.Data.Skins.GetChessEffectPath(effectPath))
            : effectPath;
    }

    /// <summary>The two digits of the skin after those of the hero.</summary>
    static Group? SkinOf(string path) => EffectSkin().Match(path) is { Success: true } effect ? effect.Groups[1]
        : ModelSkin().Match(path) is { Success: true } model ? model.Groups[1]
        : null;

    [GeneratedRegex(@"^effect/templates/battle/.\d{3,}(\d{2})")]
    private static partial Regex EffectSkin();

    [GeneratedRegex(@"^role/templates/.\d{3,}(\d{2})[/:]")]
    private static partial Regex ModelSkin();
}
