#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux
#:property PublishAot=false

// Puts the five pictures that postcard.visit takes on one card for the README, the park above the others:
//     bash .ci/run tests/Visits/postcard.visit && dotnet run docs/postcard.cs
using SkiaSharp;

const int Width = 1440, Gap = 12, Small = (Width - 3 * Gap) / 4, Tall = Small * 5 / 4;

using var card = new SKBitmap(Width, Width * 9 / 16 + Gap + Tall);
using var canvas = new SKCanvas(card);
canvas.Clear(SKColors.White);
Put(1, SKRect.Create(0, 0, Width, Width * 9 / 16));
for (int i = 0; i < 4; i++) Put(i + 2, SKRect.Create(i * (Small + Gap), Width * 9 / 16 + Gap, Small, Tall));
using var file = File.Create("docs/postcard.jpg");
card.Encode(file, SKEncodedImageFormat.Jpeg, quality: 80);

// The middle of a picture, as much as the place has room for.
void Put(int number, SKRect place)
{
    using var picture = SKImage.FromEncodedData($"artifacts/ci/postcard/{number}.png");
    float width = picture.Height * place.Width / place.Height;
    var middle = SKRect.Create((picture.Width - width) / 2, 0, width, picture.Height);
    canvas.DrawImage(picture, middle, place, new SKSamplingOptions(SKCubicResampler.Mitchell));
}
