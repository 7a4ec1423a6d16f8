namespace Mirevo.Client.Tests.Assets;

public class ArtMappingTests
{
    [Theory]
    [InlineData("Role/Templates/p099:p099_q1", "role/templates/p001:p001_q1", "role/templates/p001", "p001_q1")]
    [InlineData("Role/Templates/p022:p022_q1", "role/templates/p022:p022_q1", "role/templates/p022", "p022_q1")]
    [InlineData("Role/Templates/p001:p001_preview", "role/templates/p001:p001_q1", "role/templates/p001", "p001_q1")]
    [InlineData("Role/Templates/h001:h001_q1", "role/templates/h001:h001", "role/templates/h001", "h001")]
    [InlineData("Role/Templates/h001:h001_c_q1", "role/templates/h001:h001_c", "role/templates/h001", "h001_c")]
    [InlineData("Role/Templates/h05602:h056s1_q0", "role/templates/h056:h056s1", "role/templates/h056", "h056s1")]
    [InlineData("role/templates/h05602/h056s1", "role/templates/h056:h056s1", "role/templates/h056", "h056s1")]
    [InlineData("Role/Templates/h05602:h056_c2_q1", "role/templates/h056:h056s2_c2", "role/templates/h056", "h056s2_c2")]
    [InlineData("Role/Templates/h05602:h056_preview", "role/templates/h056:h056s2", "role/templates/h056", "h056s2")]
    [InlineData("Role/Templates/m001:m001_q0", "role/templates/m001:m001", "role/templates/m001", "m001")]
    [InlineData("Chat/Expression:expression_20", "chat/expression:expression_8", "chat/expression", "expression_8")]
    [InlineData("Scene/Templates/Scene_3_99_Hall_Fuzzy", "scene/templates/scene_3_0_hall_fuzzy",
        "scene/templates/scene_3_0_hall_fuzzy", "scene_3_0_hall_fuzzy")]
    [InlineData("Scene/Templates/Scene_3_7", "scene/templates/scene_3_7", "scene/templates/scene_3_7", "scene_3_7")]
    [InlineData("Scene/Templates/Scene_2_0", "scene/templates/scene_3_0", "scene/templates/scene_3_0", "scene_3_0")]
    [InlineData("Effect/Templates/Battle/h05602:h05602_atk", "effect/templates/battle/h056:h05602_atk",
        "effect/templates/battle/h056", "h05602_atk")]
    [InlineData("LowQualityEffect/Templates/Battle/h05602:h05602_atk", "lowqualityeffect/templates/battle/h056:h05602_atk",
        "lowqualityeffect/templates/battle/h056", "h05602_atk")]
    [InlineData("Effect/Templates/Common:hit_crit", "effect/templates/common:hit_crit", "effect/templates/common", "hit_crit")]
    [InlineData("Effect/Templates/PlayerHit:fish_hit", "effect/templates/playerhit:common_balance_over_hit",
        "effect/templates/playerhit", "common_balance_over_hit")]
    [InlineData("lowqualityeffect/templates/playerhit:fish_hit", "lowqualityeffect/templates/playerhit:common_balance_over_hit",
        "lowqualityeffect/templates/playerhit", "common_balance_over_hit")]
    [InlineData("Effect/Templates/UI:glow", "effect/templates/ui:glow", "effect/templates/ui", "glow")]
    [InlineData("UI/Templates/Common/UIHead", "ui/templates/common/uihead", "ui/templates/common/uihead", "uihead")]
    public void EveryKeyLeadsToArtThatThePackageHas(string key, string resource, string bundle, string asset)
    {
        var path = EngineResLoader.GetResABPathByResName(key);
        Assert.Equal((resource, $"artresources/{bundle}.ab", asset), (path.ResName, path.ABName, path.AssetName));
    }

    /// <summary>Both pools of a match ask for the same form, however the key is written.</summary>
    [Theory]
    [InlineData("Effect/Templates/Common:hit_crit", "lowqualityeffect/templates/Common:hit_crit")]
    [InlineData("effect/templates/battle/h001:h001_atk", "lowqualityeffect/templates/battle/h001:h001_atk")]
    [InlineData("effect/prefabs/hit", "lowqualityeffect/prefabs/hit")]
    [InlineData("LowQualityEffect/Templates/Common:hit_crit", "LowQualityEffect/Templates/Common:hit_crit")]
    [InlineData("Effect/Templates/UI:glow", "Effect/Templates/UI:glow")]
    public void TheLowestQualityAsksForLighterEffects(string key, string light)
    {
        var asked = key;
        new LowRenderLevelState().ComputeReskey(ref asked);
        var pool = new QualityResStrategy.OfEffects();
        pool.Init(key);
        pool.OnSetRenderLevel(RenderLevel.Low);
        Assert.Equal((light, light), (asked, pool.GetLoadAssetName()));
        pool.OnSetRenderLevel(RenderLevel.Middle);
        Assert.Equal(key, pool.GetLoadAssetName());
    }

    [Theory]
    [InlineData("")]
    [InlineData("_")]
    [InlineData("scene/templates/scene/")]
    [InlineData("role/templates/h0")]
    [InlineData("role/templates/h0:")]
    [InlineData("role/templates/p0:")]
    [InlineData("lowqualityeffect/templates/battle/h0123456:")]
    public void OddNamesDoNoHarm(string name)
    {
        var (bundle, asset) = ("", "");
        ABHelper2.Map(ref name, ref bundle, ref asset);
    }

    [Theory]
    [InlineData("artresources/role/templates/p050/p050_q1.ab", "artresources/role/templates/p001/p001_q0.ab")]
    [InlineData("artresources/role/templates/p099/p099_q1.ab", "artresources/role/templates/p001/p001_q0.ab")]
    [InlineData("a/sound/b", "")]
    [InlineData("a/ui/b", "a/ui/b")]
    [InlineData("something", "something")]
    public void MissingArtHasAStandInOfItsKind(string path, string expected)
    {
        DefaultResMapperMgr.Instance.Map(ref path);
        Assert.Equal(expected, path);
    }

    [Theory]
    [InlineData(ITEMTYPE.Scene, 10500, true)]
    [InlineData(ITEMTYPE.Scene, 10502, false)]
    [InlineData(ITEMTYPE.ExperienceCard, 10544180, true)]
    [InlineData(ITEMTYPE.ChessSkin, 1, false)]
    [InlineData(ITEMTYPE.Money, 1, true)]
    public void ItemsWithoutArtAreKnown(ITEMTYPE type, uint id, bool hasArt) =>
        Assert.Equal(hasArt, ABHelper.IsInWhiteResByData(GoodsData.Create(new ItemData { Id = id, Type = type }, 1)));
}
