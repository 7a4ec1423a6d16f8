namespace Mirevo.Engine;

/// <summary>
/// What effects leave out for weak machines. Soft glows fill the most pixels and tell the least, and a picture that shakes must be
/// drawn anew in each frame. Whom an effect comes from and whom it hits can still be seen.
/// </summary>
static class FxLightness
{
    /// <summary>Of so many particles every second one is enough.</summary>
    const int Many = 4;

    /// <param name="glow">The cell of the picture that is nothing but a glow.</param>
    public static void Give(FxRecipe recipe, int glow)
    {
        recipe.IsLight = true;
        var needed = recipe.Items.Where(item => !IsDecoration(item, glow)).ToArray();
        if (needed.Any(static item => item.Kind is FxKind.Emit or FxKind.Mesh or FxKind.Beam or FxKind.Trail or FxKind.Use))
            recipe.Items = needed;
        foreach (var item in recipe.Items)
            Thin(item);
    }

    static bool IsDecoration(FxItem item, int glow) =>
        item.Adds || item.PerCell > 0 || item.Kind == FxKind.Shake || item.Kind == FxKind.Emit && item.Cell == glow;

    /// <summary>It goes on as long as before.</summary>
    static void Thin(FxItem item)
    {
        item.Rate /= 2;
        if (item.Number < Many)
            return;
        var number = (item.Number + 1) / 2;
        item.Step *= (float)item.Number / number;
        item.Number = number;
    }
}
