namespace Mirevo.Desktop;

/// <param name="Name">As on its button.</param>
sealed record GalleryStep(string Name, Action Run);
