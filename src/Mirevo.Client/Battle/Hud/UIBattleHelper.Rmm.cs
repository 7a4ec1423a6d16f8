namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    const string Body = "Character/Character_Fresnel_emission", Normal = "_normal", InWindow = "_alpha_UI";
    const string Probes = "Scene/Assets/Common:UIBattleLightProbe";

    static readonly PropertyId _mainColor = "_MainColor", _period = "_Period";
    static readonly PropertyBlock _probeBlock = new();
    static LightProbes? _uiLightProbes;

    /// <summary>The light of figures in windows.</summary>
    public static LightProbes? UILightProbes =>
        _uiLightProbes != null ? _uiLightProbes : _uiLightProbes = EngineResLoader.LoadAsset(Probes)?.Get<LightProbes>();

    static RenderLevel Level => RenderLevelManager.HasInstance ? RenderLevelManager.Instance.CurLevel : RenderLevel.Unknown;

    public static void UnLoadUILightProbes()
    {
        if (_uiLightProbes == null)
            return;
        EngineResLoader.UnloadAsset(Probes);
        _uiLightProbes = null;
    }

    /// <summary>Lights a figure for windows, in a material of its own with another shader.</summary>
    /// <param name="shader">Null leaves the material.</param>
    static Material? Dress(RendererMaterialInfo info, Shader? shader, float alpha, bool isFresh)
    {
        if (info.Rdr is not { IsDestroyed: false } renderer || info.DefMat == null)
            return null;
        Material? material = null;
        if (shader != null)
        {
            if (isFresh)
                info.DestroyDynMat();
            material = info.GetDynMat(false);
            material.Shader = shader;
            if (material.Has(_mainColor))
                material.Set(_mainColor, material.GetColor(_mainColor) with { A = alpha });
        }
        if (UILightProbes is { } probes)
        {
            renderer.CastsShadows = false;
            probes.CopyTo(_probeBlock);
            renderer.SetBlock(_probeBlock);
        }
        return material;
    }

    /// <summary>The scene lights the figure again.</summary>
    static void Undress(RendererMaterialInfo info)
    {
        if (info.Rdr is not { IsDestroyed: false } renderer)
            return;
        renderer.CastsShadows = true;
        renderer.SetBlock(null);
    }

    public class RmmUI : RendererMaterialModify
    {
        public static readonly RmmUI Default = new();

        public override void Apply(RendererMaterialInfo info)
        {
            var name = info.DefMat?.Shader.Name ?? "";
            var ending = Level >= RenderLevel.VeryHigh && name.Contains(Normal) ? Normal + InWindow : InWindow;
            Dress(info, ShaderLab.Find(name + ending) ?? ShaderLab.Find(Body + ending), 1, isFresh: false);
        }

        public override void Remove(RendererMaterialInfo info) => Undress(info);
    }

    public class RmmAlpha : RendererMaterialModify
    {
        public static readonly RmmAlpha Default = new();

        public override void Apply(RendererMaterialInfo info) => Dress(info, ShaderLab.Find(Body + "_alpha"), .5f, isFresh: true);

        public override void Remove(RendererMaterialInfo info) => Undress(info);
    }

    public class RmmAlphaByTime : RendererMaterialModify
    {
        public static readonly RmmAlphaByTime Default = new();

        public override void Apply(RendererMaterialInfo info)
        {
            if (Level != RenderLevel.Low)
                Dress(info, ShaderLab.Find(Body + "_alpha_by_time"), .5f, isFresh: true)?.Set(_period, 1);
        }

        public override void Remove(RendererMaterialInfo info) => Undress(info);
    }

    public class RmmScene : RendererMaterialModify
    {
        public static readonly RmmScene Default = new();

        public override void Apply(RendererMaterialInfo info)
        {
            info.DestroyDynMat();
            Undress(info);
        }
    }
}
