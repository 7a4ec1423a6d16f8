namespace Mirevo.ContentBuilder;

/// <summary>
/// Turns one kind of source into files and bundles of the package. Reads and checks the sources at once, and leaves what
/// takes time to the moment when the package asks for it.
/// </summary>
interface IContentStep
{
    void Plan(Build build);
}
