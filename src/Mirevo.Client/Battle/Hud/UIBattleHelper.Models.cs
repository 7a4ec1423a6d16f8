namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    /// <summary>
    /// A card's figure, lit for windows. Yours until you give it back to <see cref="SceneObjectPoolMgr"/>; null if there is none.
    /// </summary>
    public static Node? GetHeroModelInUI(ChessCardData cardData)
    {
        if (cardData.Res is not { } card || !BattleLogicHelper.CheckVail(cardData.CharacterData))
        {
            LogHandler.Instance.AddException($"BattleMetas查询resId:{cardData.Res?.SheetData.id}不存在");
            return null;
        }
        if (BattleChessInfoConfigManager.instance is not { } figures || figures.FindIndexById(card.SheetData.id) is not (>= 0 and var row))
            return null;
        var path = GlobalConfig.Instance.ProcessRoleTemplatesPath(figures.modelConfigArray[row].Mesh);
        if (SceneObjectPoolMgr.Alloc(path) is not { } figure)
        {
            LogHandler.Instance.AddException($"不存在棋子资源:{card.LocalizedName},{path}");
            return null;
        }
        figure.SetLayerSimple(Layers.UI);
        SetModelShader(figure, ShaderModelType.UI, 0);
        return figure;
    }

    /// <summary>A copy of a piece's figure, half seen through. Yours: give it back with <see cref="RecycleDragUIModel"/>.</summary>
    public static Node? GetDragHeroModelInUI(UIChessData cardData)
    {
        if (cardData.IsNull || cardData.chessInfoConfigIndex is not (>= 0 and var row))
            return null;
        var owner = cardData.playerIndex >= 0 ? cardData.playerIndex : BattleLogicHelper.LockPlayer!.playerCPPCore.index;
        var path = SkinHelper.GetChessSkinPathByConfigIndex(owner, row);
        var taken = PoolResProcessor.AllocateNode(path);
        if (taken.node is not { } figure)
        {
            LogHandler.Instance.AddException("不存在棋子资源：" + path);
            return null;
        }
        figure.GetOrAdd<PoolNodePerformer>().attachNode = taken;
        figure.ResetTransfrom(null);
        SetModelShader(figure, ShaderModelType.Alpha, 0);
        if (GetModelConfig(figure) is { } config)
            figure.LocalScale = new Vector3(config.GetLvlConfig((int)cardData.Res!.CardLvl).SceneScale);
        return figure;
    }

    /// <summary>Key of a piece's model, with the skin of the player being watched; empty if it has none.</summary>
    public static string GetHeroModeUnUIPath(UIChessData chessData) =>
        chessData.chessInfoConfigIndex is >= 0 and var row && BattleLogicHelper.LockPlayer is { } player
            ? SkinHelper.GetChessSkinPathByConfigIndex(player.playerCPPCore.index, row) : "";

    /// <param name="heroEntId">Makes no difference.</param>
    public static void RecycleDragUIModel(Node uiModel, uint heroEntId)
    {
        uiModel.SetLayer(Layers.Default, true);
        SetModelShader(uiModel, ShaderModelType.Scene, heroEntId);
        uiModel.Get<PoolNodePerformer>()?.attachNode.FreeSelf(true);
    }

    /// <summary>Null for a figure without one.</summary>
    public static ActorConfigData? GetModelConfig(Node figure) => figure.Get<RoleEntityPerformer>()?.Config;
}
