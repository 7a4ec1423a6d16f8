/*
 * Adds a FlowLight to a graphic's node on first use and afterwards only toggles it, so the
 * component and its settings survive disabling.
 */
namespace Mirevo.Client.UI;

/// <summary>Turns the light effect of controls on and off.</summary>
public static class FlowLightEx
{
    public static void EnableFlowLight(this Graphic graphic, FlowLightParam p)
    {
        var light = graphic.Node.GetOrAdd<FlowLight>();
        light.SetParam(p);
        light.Enabled = true;
    }

    public static void DisableFlowLight(this Graphic graphic)
    {
        if (graphic.Get<FlowLight>() is { } light)
            light.Enabled = false;
    }

    /// <summary>
    /// Resets all settings except the colour to their defaults.
    /// </summary>
    public static void SetTextFlowLightColor(this Graphic graphic, Color color) =>
        graphic.EnableFlowLight(FlowLightParam.Default with { LightColor = color });
}
