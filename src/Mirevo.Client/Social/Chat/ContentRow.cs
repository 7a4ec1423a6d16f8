namespace Mirevo.Client.Social;

/// <summary>A picture by its name.</summary>
public readonly record struct SpriteName(string Name);

/// <summary>Texts and pictures side by side. Their labels come from pools.</summary>
static class ContentRow
{
    const string TextLabel = "UI/Templates/Common/UIBarrageElementText", Picture = "UI/Templates/Common/UIBarrageElementImage";

    /// <param name="contents">Texts with their tags, sprites, names of sprites, and lists of sprites.</param>
    /// <param name="letters">Colour of texts without tags.</param>
    /// <param name="isRimmed">The letters have a rim, to be read on any picture.</param>
    public static void Fill(RectNode row, IEnumerable<object?> contents, Color letters, bool isRimmed = false)
    {
        Clear(row);
        foreach (var part in contents)
            Add(row, part, letters, isRimmed);
        Layout.Now(row);
    }

    public static void Clear(RectNode row)
    {
        for (var i = row.ChildCount - 1; i >= 0; i--)
            SceneObjectPoolMgr.Recycle(row.Child(i));
    }

    static void Add(RectNode row, object? part, Color letters, bool isRimmed)
    {
        switch (part)
        {
            case string text:
                if (SceneObjectPoolMgr.Alloc(TextLabel, row)?.Get<Text>() is { } label)
                {
                    (label.Content, label.Color) = (text, letters);
                    label.Get<Outline>()!.Enabled = isRimmed;
                }
                break;
            case Sprite sprite:
                if (PictureIn(row) is { } image)
                    image.Sprite = sprite;
                break;
            case SpriteName { Name: var name }:
                PictureIn(row).SetSpriteDynamic(name);
                break;
            case Sprite?[] sprites:
                foreach (var sprite in sprites)
                    Add(row, sprite, letters, isRimmed);
                break;
        }
    }

    static Image? PictureIn(RectNode row) => SceneObjectPoolMgr.Alloc(Picture, row)?.Get<Image>();
}
