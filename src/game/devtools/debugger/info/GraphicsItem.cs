/*
 * Draws the graphics page from one static table whose delegates are called in each draw. Row looks
 * up the graphics card before it reads a value and answers null without one; Has builds on Row for
 * values that hang on an OpenGL extension. With no card, the whole page therefore reads "n/a".
 */
namespace OrvoFramework.Extend.Debug;

public static partial class DebuggerInfo
{
    public sealed class GraphicsItem : ScrollableDebuggerDrawItem
    {
        /// <summary>
        /// Fixed answers such as "OpenGL" go through Row too, so that they appear only where there
        /// is a card. Memory Size is built without Row because it needs a format, which Row doesn't
        /// take; its "?." gives the same null. A shader level that is null reads "n/a" as well.
        /// Rows that ask for the same extension, as three do for GL_ARB_framebuffer_object, can't
        /// differ from each other. The mirror row shows 1 or 0 instead of True or False.
        /// </summary>
        private static readonly InfoRow[] Rows =
        [
            "Device ID:",
            Row("Device Name:", card => card.Name),
            "Device Vendor ID:",
            Row("Device Vendor:", card => card.Vendor),
            Row("Device Type:", _ => "OpenGL"),
            Row("Device Version:", card => card.Version),
            new("Memory Size:", () => Hardware.Graphics?.MemoryMegabytes, Megabytes),
            Row("Multi Threaded:", _ => false),
            Row("Shader Level:", card => card.ShaderLevel is { } level ? GetShaderLevelString(level) : null),
            "Global Maximum LOD:", "Active Tier",
            Row("Active Color Gamut", _ => "sRGB"),
            Has("NPOT Support:", "GL_ARB_texture_non_power_of_two"),
            Row("Max Texture Size:", card => card.MaxTextureSize),
            Row("Supported Render Target _count:", card => card.RenderTargets),
            Has("Copy Texture Support:", "GL_ARB_copy_image"),
            Row("Uses Reversed ZBuffer:", _ => false),
            Row("Max Cubemap Size:", card => card.MaxCubemapSize),
            Row("Graphics UV Starts At Top:", _ => false),
            "Has Hidden Surface Removal On GPU:",
            Has("Has Dynamic Uniform Array Indexing In Fragment Shaders:", "GL_ARB_gpu_shader5"),
            Has("Supports Sparse Textures:", "GL_ARB_sparse_texture"),
            Row("Supports 3D Textures:", _ => true),
            Has("Supports Shadows:", "GL_ARB_shadow"),
            Has("Supports Raw Shadow Depth Sampling:", "GL_ARB_depth_texture"),
            Has("Supports Render To Cubemap:", "GL_ARB_framebuffer_object"),
            Has("Supports Compute Shader:", "GL_ARB_compute_shader"),
            Has("Supports Instancing:", "GL_ARB_draw_instanced"),
            Has("Supports Image Effects:", "GL_ARB_framebuffer_object"),
            Has("Supports 2D Array Textures:", "GL_EXT_texture_array"),
            "Supports Motion Vectors:",
            Has("Supports Cubemap Array Textures:", "GL_ARB_texture_cube_map_array"),
            Has("Supports 3D Render Textures:", "GL_ARB_framebuffer_object"),
            Row(
                "Supports Texture Wrap Mirror Once",
                card => card.Extensions.Contains("GL_ATI_texture_mirror_once") ? 1 : 0),
            Has("Supports GPU Fence", "GL_ARB_sync"),
            "Supports Async Compute",
            Row("Supports Multisampled Textures", card => card.MaxSamples),
            Has("Supports Async GPU Readback", "GL_ARB_pixel_buffer_object"),
            Row("Supports 32bits Index Buffer", _ => true),
            "Supports Hardware Quad Topology", "Supports Mip Streaming",
            Has("Supports Multisample Auto Resolve", "GL_EXT_multisampled_render_to_texture"),
            Has("Supports Separated Render Targets Blend:", "GL_ARB_draw_buffers_blend"),
        ];

        /// <summary>
        /// The level holds both parts in one number: 45 gives 45 / 10 = 4 and 45 % 10 = 5, hence
        /// "Shader Model 4.5".
        /// </summary>
        public static string GetShaderLevelString(int level) => $"Shader Model {level / 10}.{level % 10}";

        protected override void OnDrawScrollable() => DrawSection("Graphics Information", Rows);

        /// <summary>
        /// The card is looked up when the row is read, not when the table is built, and the read
        /// delegates can count on one that isn't null.
        /// </summary>
        private static InfoRow Row(string title, Func<GraphicsInfo, object?> read) =>
            new(title, () => Hardware.Graphics is { } card ? read(card) : null);

        /// <summary>
        /// False means that the card lacks the extension, "n/a" that there is no card to ask.
        /// </summary>
        private static InfoRow Has(string title, string extension) =>
            Row(title, card => card.Extensions.Contains(extension));
    }
}
