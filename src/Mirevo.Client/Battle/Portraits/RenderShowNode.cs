namespace Mirevo.Client.Battle;

/// <summary>What <see cref="UICommonRender"/> takes a picture of. Each is good for one picture at a time.</summary>
public abstract class RenderShowNode
{
    const string Layer = "UIPopup", Plates = "Role/Plates:", EffectMark = "fx_";

    static readonly PropertyBlock _light = new();

    Node? _goPlate, _showObject;

    /// <summary>Does nothing while it is shown.</summary>
    public void ShowRender(Node parent)
    {
        if (_showObject != null)
            return;
        _showObject = TakeModel();
        if (_showObject == null)
            return;
        _showObject.ResetTransfrom(parent);
        _showObject.SetLayer(Layer);
        UpdateLightProbes(_showObject);
        Pose(_showObject);
        if (PlateName is { } plate)
            ShowPlate(plate, parent);
    }

    public void DestroyRender()
    {
        _goPlate.DestroyNow();
        _showObject.DestroyNow();
        (_goPlate, _showObject) = (null, null);
    }

    /// <summary>What a figure draws behind itself would lie across the picture.</summary>
    public void CloseTrail()
    {
        if (_showObject == null)
            return;
        foreach (var trail in _showObject.GetAllBelow<Trail>())
            trail.Node.SetActive(false);
        HideEffects(_showObject);
    }

    /// <summary>Null for none.</summary>
    protected virtual string? PlateName => null;

    /// <summary>Null if it can't be found: the picture is empty then.</summary>
    protected abstract Node? TakeModel();

    static void Pose(Node model)
    {
        if (model.Get<RoleEntityPerformer>() is not { Config: { } config } performer)
            return;
        (model.LocalScale, model.Angles) = (config.GetPicShowLvlConfig(performer.TemplateLvl), config.Vector3Rat);
        model.LocalPosition += config.OffXYZ;
    }

    /// <summary>The same light over every board.</summary>
    static void UpdateLightProbes(Node model)
    {
        if (UIBattleHelper.UILightProbes is not { } probes)
            return;
        _light.Clear();
        probes.CopyTo(_light);
        foreach (var renderer in model.GetAllBelow<Renderer>(includeInactive: true))
            renderer.SetBlock(_light);
    }

    static void HideEffects(Node node)
    {
        foreach (var child in node.Children)
            if (child.Name.Contains(EffectMark))
                child.SetActive(false);
            else
                HideEffects(child);
    }

    void ShowPlate(string name, Node parent)
    {
        _goPlate = SceneObjectPoolMgr.Alloc(Plates + name, parent, new Vector3(0, -.055f, 0), new Vector3(.95f),
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI));
        _goPlate?.SetLayer(Layer);
    }
}
