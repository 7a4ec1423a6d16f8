using DecorateNodeType = Mirevo.Client.Render.ActorModelBinder.DecorateNodeType;

namespace Mirevo.Client.Economy;

/// <summary>
/// Dresses the figures of the players. The last two digits in the name of each part tell where it belongs. Main thread only, one figure
/// at a time.
/// </summary>
public static class ChessPlayerDecorateHelper
{
    const string Parts = "RoleExtend/Templates/", Detailed = "_preview", MountMark = "p_";

    static readonly List<uint> _tmpIdList = [];
    static readonly List<string> _tmpPathList = [], _tmpPriorityList1 = [], _tmpPriorityList2 = [];

    /// <summary>Returns a dressed figure from its pool, or null if there is none, which is logged.</summary>
    /// <param name="isHightQuality">With detailed parts, for figures that are seen close by.</param>
    public static Node? GetChessPlayerModel(uint skinId, uint decorateId, bool isHightQuality)
    {
        _tmpIdList.Clear();
        _tmpIdList.Add(decorateId);
        return GetChessPlayerModel(skinId, _tmpIdList, isHightQuality);
    }

    /// <inheritdoc cref="GetChessPlayerModel(uint, uint, bool)"/>
    public static Node? GetChessPlayerModel(uint skinId, List<uint> decorateIds, bool isHightQuality)
    {
        if (GoodsData.GetGoodsData(skinId, ITEMTYPE.Null) is GoodsDataChessPlayerSkin skin)
            return GetChessPlayerModel(skin.ModelPath, decorateIds, isHightQuality);
        Report("找不到棋子皮肤id:" + skinId);
        return null;
    }

    /// <inheritdoc cref="GetChessPlayerModel(uint, uint, bool)"/>
    public static Node? GetChessPlayerModel(string path, List<uint> decorateIds, bool isHightQuality)
    {
        if (Take(path) is not { } model)
            return null;
        FreshChessPlayerDecorate(model, decorateIds, isHightQuality);
        return Installed(model);
    }

    /// <inheritdoc cref="GetChessPlayerModel(uint, uint, bool)"/>
    public static Node? GetChessPlayerModel(string path, List<string>? paths, bool isHightQuality)
    {
        if (Take(path) is not { } model)
            return null;
        FreshChessPlayerDecorate(model, paths, isHightQuality);
        return Installed(model);
    }

    public static void FreshChessPlayerDecorate(Node? model, List<uint> decorateIds, bool isHightQuality)
    {
        if (model == null)
        {
            Report("模型资源为空");
            return;
        }
        _tmpPathList.Clear();
        foreach (var id in decorateIds)
            if (GoodsData.GetGoodsData(id, ITEMTYPE.Null) is { } goods)
                _tmpPathList.Add(goods.ModelRes);
        FreshChessPlayerDecorate(model, _tmpPathList, isHightQuality);
    }

    /// <summary>Weapons come last: other parts bring the hand that holds them.</summary>
    public static void FreshChessPlayerDecorate(Node? model, List<string>? decoratePaths, bool isHightQuality)
    {
        if (decoratePaths is not { Count: > 0 } || model?.Get<ActorModelBinder>() is not { } binder)
            return;
        _tmpPriorityList1.Clear();
        _tmpPriorityList2.Clear();
        foreach (var path in decoratePaths)
            (GetAttachNodeType(path) == DecorateNodeType.WeaponNode ? _tmpPriorityList2 : _tmpPriorityList1).Add(path);
        _tmpPriorityList1.AddRange(_tmpPriorityList2);
        foreach (var path in _tmpPriorityList1)
            FreshChessPlayerDecorate(binder, path, isHightQuality);
        model.Get<Animator>()?.Rebind();
    }

    /// <summary>Puts one part on. The figure keeps its weapon.</summary>
    public static void FreshChessPlayerDecorate(ActorModelBinder model, string decoratePath, bool isHightQuality)
    {
        var resPath = GlobalConfig.Instance.ProcessRoleTemplatesPath(Parts + decoratePath + (isHightQuality ? Detailed : ""));
        var type = GetAttachNodeType(decoratePath);
        var weapon = type == DecorateNodeType.WeaponNode ? null : FindDecorateNode(model, DecorateNodeType.WeaponNode);
        SetDecorateInBindNode(resPath, model, type);
        if (weapon is not { IsDestroyed: false })
            return;
        weapon.SetActive(true);
        SetDecorateInBindNode(weapon, model, DecorateNodeType.WeaponNode);
    }

    public static DecorateNodeType GetAttachNodeType(string decoratePath)
    {
        var name = decoratePath.AsSpan(decoratePath.LastIndexOf('/') + 1);
        return int.TryParse(name[Math.Max(0, name.Length - 2)..], out var number) ? (DecorateNodeType)number : DecorateNodeType.None;
    }

    /// <summary>What the figure wears there.</summary>
    public static Node? FindDecorateNode(ActorModelBinder model, DecorateNodeType nodeType)
    {
        if (MountOf(model, nodeType) is not { } mount)
            return null;
        for (var i = mount.ChildCount - 1; i >= 0; i--)
            if (mount.Child(i).Name == NameOf(nodeType))
                return mount.Child(i);
        return null;
    }

    public static void SetDecorateInBindNode(string resPath, ActorModelBinder model, DecorateNodeType nodeType)
    {
        if (Cleared(model, nodeType, keep: null, model.Node.Name) is { } mount && SceneObjectPoolMgr.Alloc(resPath, mount) is { } part)
            part.Name = NameOf(nodeType);
    }

    /// <inheritdoc cref="SetDecorateInBindNode(string, ActorModelBinder, DecorateNodeType)"/>
    public static void SetDecorateInBindNode(Node obj, ActorModelBinder model, DecorateNodeType nodeType)
    {
        if (Cleared(model, nodeType, obj, obj.Name) is not { } mount)
            return;
        obj.ResetTransfrom(mount);
        obj.Name = NameOf(nodeType);
    }

    static Node? Take(string path)
    {
        var model = SceneObjectPoolMgr.Alloc(path);
        if (model == null)
            Report("加载资源失败:" + path);
        return model;
    }

    static Node Installed(Node model)
    {
        model.Get<ActorEffectBinder>()?.Install();
        return model;
    }

    /// <summary>Takes off what the figure wears there.</summary>
    /// <param name="owner">Named in the log if the figure can't wear it.</param>
    static Node? Cleared(ActorModelBinder model, DecorateNodeType type, Node? keep, string owner)
    {
        if (MountOf(model, type) is not { } mount)
        {
            Log.Error($"{owner}节点：{type} 丢失");
            return null;
        }
        for (var i = mount.ChildCount - 1; i >= 0; i--)
            if (mount.Child(i) is { } worn && worn.Name == NameOf(type) && !ReferenceEquals(worn, keep))
                SceneObjectPoolMgr.Recycle(worn);
        return mount;
    }

    static Node? MountOf(ActorModelBinder model, DecorateNodeType type) => PathOf(type) is { } name ? model.TryGetNode(name) : null;

    static string NameOf(DecorateNodeType type) => PathOf(type)![MountMark.Length..];

    static string? PathOf(DecorateNodeType type) => type switch
    {
        DecorateNodeType.BodyNode => ActorModelBinder.DecorateBodyNodePath,
        DecorateNodeType.WeaponNode => ActorModelBinder.DecorateWeaponNodePath,
        DecorateNodeType.MountNode => ActorModelBinder.DecorateMountNodePath,
        _ => null,
    };

    static void Report(string fault) => LogHandler.Instance.AddException(fault, Environment.StackTrace);
}
