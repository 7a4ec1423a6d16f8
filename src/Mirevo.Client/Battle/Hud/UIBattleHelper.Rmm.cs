namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    const string Body = "Character/Character_Fresnel_emission";

    static readonly PropertyId _mainColor = "_MainColor", _period = "_Period";

    static bool IsLow => RenderLevelManager.HasInstance && RenderLevelManager.Instance.CurLevel == RenderLevel.Low;

    /// <summary>A material of its own with another shader; null if there is no such shader.</summary>
    static Material? Dress(RendererMaterialInfo info, string shader, float alpha, bool isFresh)
    {
        if (info.Rdr is not { IsDestroyed: false } || info.DefMat == null || ShaderLab.Find(shader) is not { } found)
            return null;
        if (isFresh)
            info.DestroyDynMat();
        var material = info.GetDynMat(false);
        material.Shader = found;
        if (material.Has(_mainColor))
            material.Set(_mainColor, material.GetColor(_mainColor) with { A = alpha });
        info.Rdr.SetBlock(null);
        info.Rdr.CastsShadows = false;
        return material;
    }

    static void Undress(RendererMaterialInfo info)
    {
        if (info.Rdr is not { IsDestroyed: false } renderer)
            return;
        renderer.SetBlock(null);
        renderer.CastsShadows = true;
    }

    public class RmmUI : RendererMaterialModify
    {
        public static readonly RmmUI Default = new();

        public override void Apply(RendererMaterialInfo info)
        {
            var name = info.DefMat?.Shader.Name + "_alpha_UI";
            Dress(info, ShaderLab.Find(name) != null ? name : Body + "_alpha_UI", 1, isFresh: false);
        }

        public override void Remove(RendererMaterialInfo info) => Undress(info);
    }

    public class RmmAlpha : RendererMaterialModify
    {
        public static readonly RmmAlpha Default = new();

        public override void Apply(RendererMaterialInfo info) => Dress(info, Body + "_alpha", .5f, isFresh: true);

        public override void Remove(RendererMaterialInfo info) => Undress(info);
    }

    public class RmmAlphaByTime : RendererMaterialModify
    {
        public static readonly RmmAlphaByTime Default = new();

        public override void Apply(RendererMaterialInfo info)
        {
            if (!IsLow)
                Dress(info, Body + "_alpha_by_time", .5f, isFresh: true)?.Set(_period, 1);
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
