namespace Mirevo.Client.Render;

/// <summary>Effects and figures for weak machines.</summary>
public class LowRenderLevelState : IResKeyStage
{
    const string EFFECT_PREFIX = "effect/templates", EFFECT_PREFIX_REAPLACE = "lowqualityeffect/templates";
    const string ROLE_PREFIX = "role/templates", ROLE_PREFIX_ADD = "_q0";

    public void ComputeReskey(ref string key)
    {
        if (key.Contains(EFFECT_PREFIX) && !key.Contains("ui") && !key.Contains(EFFECT_PREFIX_REAPLACE))
            key = key.Replace(EFFECT_PREFIX, EFFECT_PREFIX_REAPLACE);
        else if (key.Contains(ROLE_PREFIX))
            key += ROLE_PREFIX_ADD;
    }
}
