/*
 * Passes the key through LightEffects.KeyOf first, then appends "_q0" if the result contains
 * "role/templates".
 */
namespace Mirevo.Client.Render;

/// <summary>Effects and figures for weak machines.</summary>
public class LowRenderLevelState : IResKeyStage
{
    const string ROLE_PREFIX = "role/templates", ROLE_PREFIX_ADD = "_q0";

    public void ComputeReskey(ref string key)
    {
        key = LightEffects.KeyOf(key);
        if (key.Contains(ROLE_PREFIX))
            key += ROLE_PREFIX_ADD;
    }
}
