using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

static class EngineKey
{
    static readonly string _form = typeof(Bundle).Module.ModuleVersionId.ToString("N");

    extension(Key)
    {
        /// <summary>For steps that pack objects the way the engine reads them: it differs whenever the engine does.</summary>
        public static string EngineForm => _form;
    }
}
