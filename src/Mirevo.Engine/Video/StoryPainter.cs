namespace Mirevo.Engine;

/// <summary>Draws a storyboard as it is at a moment.</summary>
sealed class StoryPainter
{
    static readonly PropertyId _color = "_Color", _mainTexture = "_MainTex";
    static readonly Matrix4x4 _toClip = Matrix4x4.CreateScale(2f / Storyboard.Width, 2f / Storyboard.Height, 1);

    /// <summary>Distance of captions from the lower edge, where players have their controls.</summary>
    const float CaptionHeight = 150;

    readonly DrawView _view = new();
    readonly Material _material = new(ShaderList.Overlaid);
    readonly PropertyBlock _block = new();
    (string Text, Texture Picture)? _caption;

    /// <param name="translate">From the key of a text.</param>
    public void Draw(Storyboard story, float time, Func<string, string> translate, Target? into)
    {
        Target.Use(into);
        Target.Clear(story.Back);
        _view.Begin(null, Storyboard.Width, Storyboard.Height, _toClip, Lighting.None);
        foreach (var layer in story.Layers)
        {
            var size = layer.Size / 2 * (layer.Grow?.At(time) ?? Vector2.One);
            var turn = Matrix4x4.CreateRotationZ(float.DegreesToRadians(layer.Turn?.At(time).X ?? 0));
            var place = layer.Place + (layer.Move?.At(time) ?? default);
            Draw(layer.Picture, Matrix4x4.CreateScale(size.X, size.Y, 1) * turn * Matrix4x4.CreateTranslation(new Vector3(place, 0)),
                layer.Fade?.At(time).X ?? 1);
        }
        if (story.CaptionAt(time) is { } caption)
            DrawCaption(translate(caption.Text), caption.Middle);
    }

    public void Free()
    {
        _caption?.Picture.DestroyNow();
        _material.DestroyNow();
    }

    void DrawCaption(string text, float middle)
    {
        if (_caption?.Text != text)
        {
            _caption?.Picture.DestroyNow();
            _caption = (text, CaptionPainter.Paint(text));
        }
        var picture = _caption.Value.Picture;
        const float Half = .5f / CaptionPainter.Density;
        Draw(picture,
            Matrix4x4.CreateScale(picture.Width * Half, picture.Height * Half, 1)
                * Matrix4x4.CreateTranslation(middle, CaptionHeight - Storyboard.Height / 2f, 0), 1);
    }

    void Draw(Texture picture, in Matrix4x4 place, float alpha)
    {
        if (alpha <= 0)
            return;
        _block.Set(_mainTexture, picture);
        _block.Set(_color, new Color(1, 1, 1, alpha));
        FullQuad.Draw(_view.Use(_material, _block), place);
    }
}
