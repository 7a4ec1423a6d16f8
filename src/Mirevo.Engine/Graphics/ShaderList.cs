namespace Mirevo.Engine;

/// <summary>
/// All names under which programs are asked for. Figure programs must begin with "Character/Character_": the game tells bodies by it.
/// </summary>
static class ShaderList
{
    static readonly (string, Vector4) _gray = ("_GrayScale", Vector4.One);

    /// <summary>A texture as it is: whole pictures, copies.</summary>
    public static readonly Shader Picture = new("Engine/Picture", "plain", DrawState.Copy, Shader.Background);

    /// <summary>Pictures laid over what is there.</summary>
    public static readonly Shader Overlaid = new("Engine/Overlaid", "plain", DrawState.Flat, Shader.Overlay);

    /// <summary>Figures and scenery.</summary>
    public static readonly Shader Figure = new("Character/Character_Fresnel_emission", "lit", DrawState.Solid, Shader.Solid);

    /// <summary>Adds itself to what is there.</summary>
    public static readonly Shader Light = new("Engine/Light", "plain", DrawState.Glow, Shader.Blended, ("_Add", Vector4.One));

    /// <summary>Particles, ribbons, discs.</summary>
    public static readonly Shader Quads = new("Engine/Quads", "quads", DrawState.Glow, Shader.Blended);

    /// <summary>Sprites in the world.</summary>
    public static readonly Shader Sprite = new("Engine/Sprite", "quads", "sprite", DrawState.Glow, Shader.Blended);

    public static readonly Shader DebugGui = new("Engine/DebugGui", "quads", "gui", DrawState.Flat, Shader.Overlay);

    /// <summary>Only depth, seen from the sun.</summary>
    public static readonly Shader Shadow = new("Engine/Shadow", "lit", "depth", DrawState.Solid, Shader.Solid);

    /// <summary>Copies a picture of twice the size, and its depth.</summary>
    public static readonly Shader Shrunk =
        new("Engine/Shrunk", "quads", "shrunk", DrawState.Solid with { Blend = true, Faces = Faces.Both }, Shader.Solid);

    /// <summary>Lays parts of one picture over another.</summary>
    public static readonly Shader Laid = new("Engine/Laid", "quads", "laid", DrawState.Flat, Shader.Overlay);

    /// <summary>Empties a part of a picture, and its depth.</summary>
    public static readonly Shader Emptied =
        new("Engine/Emptied", "quads", "emptied", DrawState.Solid with { TestDepth = false, Faces = Faces.Both }, Shader.Solid);

    static readonly Shader[] _known =
    [
        Picture, Overlaid, Figure, Light, Quads, Sprite, Shadow,
        new("Character/Character_Effect_StoneGaze", "lit", DrawState.Solid, Shader.Solid, _gray),
        new("Character/Character_Lock", "lit", DrawState.Solid, Shader.Solid, _gray),
        new("Character/Character_Fresnel_emission_alpha", "lit", DrawState.Ghost, Shader.Blended),
        new("Character/Character_Fresnel_emission_alpha_UI", "lit", DrawState.Solid, Shader.Solid),
        new("Character/Character_Fresnel_emission_normal_alpha_UI", "lit", DrawState.Solid, Shader.Solid),
        new("Character/Character_Fresnel_emission_alpha_by_time", "lit", DrawState.Ghost, Shader.Blended, ("_Period", Vector4.One)),

        new("Unlit/Texture", "plain", DrawState.Solid with { Faces = Faces.Both }, Shader.Solid),
        new("Sprites/Default", "plain", DrawState.Glow, Shader.Blended),
        new("Sprites/Mesh3D", "plain", DrawState.Glow, Shader.Blended),
        new("Sprites/Mesh3D_Lerp", "plain", DrawState.Glow, Shader.Blended),
        new("Sprites/Mesh3D_Division", "plain", DrawState.Glow, Shader.Blended, ("_Division", Vector4.One)),
        new("Scene/Grass", "plain", DrawState.Glow with { WriteDepth = true }, Shader.SeeThrough),
        new("OutLine/OutLinePrePass", "lit", "silhouette", DrawState.Solid with { TestDepth = false, WriteDepth = false }, Shader.Solid),
        new("OutLine/OutLineEffect", "screen", "outline", DrawState.Copy, Shader.Overlay),
        new("OutLine/PostOutline", "screen", "line", DrawState.Copy, Shader.Overlay),
        new("PostProcessing/Combine", "screen", "combine", DrawState.Copy, Shader.Overlay) { AddingPass = 3 },
        new("Effect/Ribbon", "quads", DrawState.Glow, Shader.Blended),

        new("Engine/Text", "canvas", DrawState.Glow, Shader.Blended),
        new("UI/Default", "canvas", DrawState.Flat, Shader.Blended),
        new("UI/Picture", "canvas", "canvas_picture", DrawState.Flat, Shader.Blended),
        new("UI/Effects", "canvas", "canvas_effects", DrawState.Flat, Shader.Blended),
        new("UI/Default_Gray", "canvas", "canvas_effects", DrawState.Flat, Shader.Blended),
        new("UI/ColorBlend", "canvas", "canvas_effects", DrawState.Flat, Shader.Blended, ("_Blend", Vector4.One)),
        new("UI/FlowLight", "canvas", "canvas_effects", DrawState.Flat, Shader.Blended,
            ("_LightWidth", new Vector4(50))) { IsMoving = true },
    ];

    public static Dictionary<string, Shader> All { get; } = _known.ToDictionary(static shader => shader.Name);
}
