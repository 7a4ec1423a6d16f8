namespace Mirevo.Desktop;

/// <param name="Name">Label of its button.</param>
sealed record GalleryStep(string Name, Action Run);
