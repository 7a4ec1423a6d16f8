namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    /// <summary>How a figure is drawn: in windows, half seen through, as on the board, or coming and going.</summary>
    public enum ShaderModelType { UI, Alpha, Scene, AlphaByTime }

    /// <summary>The figure keeps its look until the next one. Its effects just lose what was set for them.</summary>
    public static void SetModelShader(Node? obj, ShaderModelType type, uint heroEntId)
    {
        if (obj == null)
            return;
        obj.Get<RoleEntityPerformer>()?.Rmc.TmpModify(type switch
        {
            ShaderModelType.UI => RmmUI.Default,
            ShaderModelType.Alpha => RmmAlpha.Default,
            ShaderModelType.Scene => RmmScene.Default,
            _ => RmmAlphaByTime.Default,
        }, isKeep: type != ShaderModelType.Scene);
        foreach (var renderer in obj.GetAllBelow<Renderer>())
        {
            if (!CheckIsModelRenderer(renderer))
                renderer.SetBlock(null);
        }
    }

    /// <summary>A part of the figure itself, not one of its effects.</summary>
    public static bool CheckIsModelRenderer(Renderer? renderer) =>
        renderer is { SharedMaterial: { } material } && material.Shader.Name.Contains("Character_") && !renderer.Node.Name.Contains("fx")
        && renderer.Get<Particles>() == null;
}
